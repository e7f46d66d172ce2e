/*
 * Sets up the forms by which visitors write to a landlord or report a listing. An instance binds
 * itself to the form of its name and works from that listener, so none is kept here. The actions
 * make the captcha proof part of what is sent, and appConfig has to be set before these functions
 * run.
 */
import { WebsiteForm } from '../kit/website-form';
import { WebsiteRentalApiConfig } from './website-rental-api-config';

/**
 * Names of fields in the page, which also become the keys of the body.
 */
const person = ['name', 'email', 'phone'];

/** What visitors ask of a landlord. */
export function initListingForms(uuid: string): void {
  new WebsiteForm({
    name: 'questionForm',
    path: WebsiteRentalApiConfig.SEND_QUESTIONS(uuid),
    successMessage: 'Thank you! Your message has been sent!',
    fields: [...person, 'message'],
    action: 'send_question',
  });
  new WebsiteForm({
    name: 'tourForm',
    path: WebsiteRentalApiConfig.SCHEDULE_TOUR(uuid),
    successMessage: 'Thank you! Your request has been sent. You will hear about the exact time.',
    fields: ['date', ...person],
    action: 'schedule_tour',
  });
  new WebsiteForm({
    name: 'reportForm',
    path: WebsiteRentalApiConfig.REPORT(uuid),
    successMessage: 'Thank you! Our team looks at it.',
    fields: ['report_type', 'name', 'email', 'message'],
    action: 'report_listing',
  });
}

/** Homes of the listing partner have landlords that the service doesn't know. */
export function initPartnerForm(id: string): void {
  // Asks for first and last name apart, so `person` doesn't fit here, but uses the same captcha
  // action as the question form.
  new WebsiteForm({
    name: 'partnerForm',
    path: `${WebsiteRentalApiConfig.PUBLIC_RENTALS_ITEM(id)}/message`,
    successMessage: 'Thank you! Your message has been sent!',
    fields: ['firstName', 'lastName', 'phone', 'email', 'message'],
    action: 'send_question',
  });
}
