import { profileReportReasonI18n } from '@app/back-office/moderation/api/flagged-profile';
import { type Markup, html } from '../../core/markup';
import { dialog, field, reasonChoice, submit } from './dialogs';

/** Visitors tell staff what is wrong with somebody's profile. */
export const profileReport = (type: 'professional' | 'renter', id: number): Markup =>
  dialog({
    id: 'profile-report-modal',
    title: 'Report this profile',
    form: 'profileReportForm',
    content: html`
      <input name="type" type="hidden" value="${type}" />
      <input name="profile_id" type="hidden" value="${id}" />
      ${reasonChoice(Object.entries(profileReportReasonI18n).map(([key, label]) => [Number(key), label]))}
      ${field('name', { label: 'Name', autocomplete: 'name' })} ${field('email', { label: 'Email', type: 'email', autocomplete: 'email' })}
      ${field('message', { label: 'Message', isLong: true, max: 1000 })}
    `,
    footer: submit('Send the report'),
  });
