/*
 * Builds the public page of a service pro: name, place, ways to reach them, services and reviews.
 * professionalNamed finds the account behind a subdomain, and professionalPage turns that account
 * into a framed page or throws a framed "closed" page. What is shown comes from toldProfile and
 * the published reviews, so this code decides on layout and wording and stores nothing.
 */
import { UserRole } from '@app/core/user/user-role';
import { ReviewConfig } from '@app/features/contacts/professional/api/review-config';
import { serviceNames } from '@app/features/business-profile/api/service-names';
import { websiteThemes } from '@app/features/website/api/website-terms';
import type { Call } from '../../core/call';
import { readHost } from '../../core/host';
import { html } from '../../core/markup';
import { dayOf } from '../../core/time';
import { fullName } from '../../core/user';
import { type Account, users } from '../accounts/users';
import { publishedReviewsOf } from '../maintenance/public-reviews';
import { toldProfile } from '../on-boarding/professional-profile';
import { professionalSite } from '../websites/site-address';
import { frame, missing, notice } from './frame';
import { icon } from './icons';
import { profileReport } from './profile-report';
import { dayText } from './public-listing';
import { addressLine, phoneLink } from './site';

/**
 * A subdomain alone is not enough: the account must also be a professional and belong to the
 * organization of the host that was asked. Otherwise the result is undefined, and the caller has
 * to deal with that.
 */
export const professionalNamed = ({ asked, store }: Call, name = ''): Account | undefined =>
  store
    .by(users, 'subdomain', name)
    .find(({ organization, role }) => role === UserRole.Professional && organization === readHost(asked.host).organization);

/**
 * Icons are filled while their index is below the rate, so a rate of 3 fills indexes 0 to 2 and
 * leaves the others as outlines. The label says the same to screen readers.
 */
const stars = (rate: number) => html`
  <span class="stars" role="img" aria-label="${rate} of ${ReviewConfig.MAX_RATE} stars"
    >${Array.from({ length: ReviewConfig.MAX_RATE }, (_, index) => icon(index < rate ? 'System/star-fill' : 'System/star-line'))}</span
  >
`;

/** What a service pro shows to customers, while they want to. */
export function professionalPage(call: Call, pro: Account) {
  // An undefined show_short_address counts as true, so the street stays out unless the profile
  // turns this off. What is left in profile goes to serviceNames.
  const {
    address,
    avatar,
    city,
    company,
    description,
    email,
    phone,
    show_short_address = true,
    state,
    zip,
    ...profile
  } = toldProfile(call, pro);
  const name = company || fullName(pro);
  // Shared by the open and the closed page, which both spread it first and then add or replace
  // fields.
  const about = { name, color: websiteThemes.green, navigation: [] };
  const canonical = professionalSite(call, pro);
  // Without an address of its own the page counts as closed. The name is replaced after the
  // spread, so the closed page does not tell whose it was.
  if (!canonical) {
    const content = notice('This page is closed', 'Please look again later.');
    throw missing(frame(call, { ...about, name: 'Service pro', title: 'Closed', content }));
  }
  const place = addressLine(show_short_address ? { city, state } : { street_address: address, city, state, zip });
  const services = serviceNames(profile);
  const reviews = publishedReviewsOf(call, pro.id);
  // The description falls back to the services joined by commas when it is null or undefined. Days
  // of reviews are counted in the zone of the pro, so one written late in the evening keeps its
  // local date.
  return frame(call, {
    ...about,
    title: name,
    description: description ?? services.join(', '),
    canonical,
    content: html`
      <section class="welcome">
        ${avatar && html`<img src="${avatar.file_url}" alt="" width="1200" height="480" />`}
        <div>
          <div>
            <h1>${name}</h1>
            ${place && html`<p class="place">${place}</p>`}
          </div>
          <div class="reach">
            ${phone && phoneLink(phone)} ${email && html`<a class="button primary" href="mailto:${email}">Send an email</a>`}
          </div>
        </div>
      </section>
      ${
        (services.length > 0 || description) &&
        html`<section class="about">
          <h2>Services</h2>
          ${
            services.length > 0 &&
            html`<ul class="services">
              ${services.map((service) => html`<li>${service}</li>`)}
            </ul>`
          }
          ${description && html`<p class="own-words">${description}</p>`}
        </section>`
      }
      <section class="about">
        <h2>Reviews</h2>
        ${
          reviews.length
            ? html`<ul class="reviews">
                ${reviews.map(
                  ({ created_at, rate, text }) =>
                    html`<li>
                      ${stars(rate)} <small>${dayText(dayOf(pro.time_zone, created_at))}</small>
                      <p>${text}</p>
                    </li>`,
                )}
              </ul>`
            : html`<p>There are no reviews yet.</p>`
        }
      </section>
      <section>
        <button class="link quiet" type="button" data-modal="profile-report-modal">${icon('Business/flag-line')} Report</button>
      </section>
      ${profileReport('professional', pro.id)}
    `,
  });
}
