/*
 * Builds the form fields and dialogs of the public pages as markup, without any behaviour of their
 * own. A dialog is put together from field and submit, and scripts find its parts by ids, form
 * names, classes and data attributes, so renaming one of these here cuts it off from them.
 * Optional parts are written with &&, which yields false or undefined where there is nothing to
 * show.
 */
import { ListingReportReason } from '@app/features/listings/search/api/rental';
import { type Markup, html } from '../../core/markup';
import { icon } from './icons';

interface Field {
  label: string;
  /**
   * Has no effect on a long field, which becomes a textarea.
   */
  type?: string;
  /** Of what the browser may fill in. */
  autocomplete?: string;
  /**
   * In characters, 255 unless given. A long field also shows it beside its counter.
   */
  max?: number;
  isLong?: boolean;
  /**
   * Fields are required unless this is set.
   */
  isOptional?: boolean;
}

/** Scripts look for a field's error beside its frame. */
export function field(name: string, { label, type = 'text', autocomplete, max = 255, isLong, isOptional }: Field): Markup {
  // Shared by textarea and input, so both keep the same limits. The phone field below comes out as
  // name="phone" maxlength="32" required autocomplete="tel".
  const attributes = html`name="${name}"
  maxlength="${max}"${!isOptional && html` required`}${autocomplete && html` autocomplete="${autocomplete}"`}`;
  return html`
    <div class="field">
      <label>
        <span${!isOptional && html` class="required"`}>${label}</span>
        ${isLong ? html`<textarea ${attributes} rows="5" data-count-characters></textarea>` : html`<input ${attributes} type="${type}" />`}
      </label>
      <small role="alert"></small>
    </div>
    ${isLong && html`<p class="count"><span data-actual-length>0</span> / <span data-max-length>${max}</span></p>`}
  `;
}

/**
 * Made once when the module loads and shared between pages, which works because nothing in it
 * depends on a call.
 */
export const personFields = html`
  ${field('name', { label: 'Name', autocomplete: 'name' })} ${field('email', { label: 'Email', type: 'email', autocomplete: 'email' })}
  ${field('phone', { label: 'Phone number', type: 'tel', autocomplete: 'tel', max: 32 })}
`;

/**
 * All three states are in the button from the start, with the last two hidden, so a script only
 * has to switch between them.
 */
export const submit = (label: string): Markup => html`
  <button class="button primary" type="submit">
    <span class="m-submit">${label}</span>
    <span class="m-loader" hidden>Sending…</span>
    <span class="m-loader--success" hidden>${icon('System/check-line')} Sent</span>
  </button>
`;

interface Dialog {
  id: string;
  title: string;
  content: Markup;
  /**
   * Stands inside the form when there is one, so that a submit button in it sends that form.
   */
  footer?: Markup;
  /** Of what `content` is, where it is sent. */
  form?: string;
  /** Whoever has an account finds the answer there. */
  asksForSignIn?: boolean;
  /** Attributes for its scripts. */
  data?: Markup;
}

/** Opened by `data-modal` with its id. */
export function dialog({ id, title, content, footer, form, asksForSignIn, data }: Dialog): Markup {
  const inner = html`<div class="modal-body">${content}</div>
    ${footer && html`<footer>${footer}</footer>`}`;
  // Without a form name the same class goes on a div, as for the hire and ignore questions, whose
  // buttons are of type button. With novalidate the browser does not hold back the form or show
  // its own messages, which leaves room for the error line under each field.
  const step = form
    ? html`<form class="modal-form" name="${form}" novalidate>${inner}</form>`
    : html`<div class="modal-form">${inner}</div>`;
  // The id serves twice: data-modal opens the dialog by it, and with "-title" added it links the
  // heading as the dialog's label. It must therefore be unique on the page.
  return html`
    <div class="l-modal" id="${id}" ${data} role="dialog" aria-modal="true" aria-labelledby="${id}-title">
      <section>
        <header>
          <h2 id="${id}-title">${title}</h2>
          <button class="modal-close" type="button" aria-label="Close">${icon('System/close-line')}</button>
        </header>
        ${
          asksForSignIn &&
          html`<div class="modal-login">
            <p>Sign in to find the answer in your account, or go on without one.</p>
            <button class="button primary login-with-email" type="button">Sign in with email</button>
            <button class="button login-with-social" type="button">Sign in with another service</button>
            <button class="link login-skip" type="button">Continue without an account</button>
          </div>`
        }
        ${step}
      </section>
    </div>
  `;
}

/** Why something is reported. */
export const reasonChoice = (reasons: readonly (readonly [key: number, label: string])[]): Markup => html`
  <fieldset>
    <legend>What is wrong?</legend>
    ${reasons.map(
      ([key, label], index) =>
        html`<label class="choice"><input type="radio" name="report_type" value="${key}" ${!index && html` checked`} />${label}</label>`,
    )}
  </fieldset>
`;

/**
 * Their order matters: reasonChoice checks the first one, so a report sent without a choice says
 * NoLongerAvailable.
 */
const reasons = [
  [ListingReportReason.NoLongerAvailable, 'Rental is no longer available'],
  [ListingReportReason.FraudOrSpam, 'Fraudulent listing or spam'],
  [ListingReportReason.Other, 'Other'],
] as const;

/**
 * Also made once, as it holds nothing about the listing it is opened for.
 */
export const reportDialog = dialog({
  id: 'report-modal',
  title: 'Report the listing',
  form: 'reportForm',
  content: html`
    ${reasonChoice(reasons)} ${field('name', { label: 'Name', autocomplete: 'name' })}
    ${field('email', { label: 'Email', type: 'email', autocomplete: 'email' })}
    ${field('message', { label: 'Message', isLong: true, max: 1000 })}
  `,
  footer: submit('Send the report'),
});
