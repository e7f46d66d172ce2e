/*
 * Turns the public facts of one home into the markup of its page, from the pictures and the rent
 * box to the dialogs in which a visitor asks, requests a tour, applies or reports. listingContent
 * puts the page together from a PublicListing whose money, dates and labels are already worded for
 * display. The call serves only to work out the days offered for a tour, and nothing is stored
 * here. Optional pieces fall away when their value is missing, which rests on html printing
 * nothing for false, null and undefined.
 */
import type { Call } from '../../core/call';
import { type Markup, cleanMarkup, html } from '../../core/markup';
import { dayIn } from '../../core/time';
import { dialog, field, personFields, reportDialog, submit } from './dialogs';
import { icon } from './icons';
import type { PublicListing } from './public-listing';
import { phoneLink } from './site';

/**
 * How many days the tour dialog offers. Counting starts with tomorrow, so the last one is 14 days
 * from today.
 */
const DAYS = 14;
/**
 * Each time is joined to a day key with a T between, so it has to stay a two-digit 24-hour time,
 * as in 2030-05-01T09:00.
 */
const parts = [
  ['Morning', '09:00'],
  ['Afternoon', '13:00'],
  ['Evening', '17:00'],
] as const;

/** From tomorrow on. */
function tourDays({ time, zone }: Call): { key: string; label: string }[] {
  return Array.from({ length: DAYS }, (_, index) => {
    // The day is counted in the zone of the call, not of the server. Index 0 asks for one day
    // ahead, which keeps today out of the list.
    const key = dayIn(zone, time, index + 1);
    // Date.parse reads a bare day as midnight UTC, so the label must be written in UTC too. The
    // key 2030-05-01 then gives "Wednesday, May 1", while a zone west of Greenwich would call it
    // Tuesday, April 30.
    const options = { weekday: 'long', month: 'short', day: 'numeric', timeZone: 'UTC' } as const;
    return { key, label: new Intl.DateTimeFormat('en-US', options).format(Date.parse(key)) };
  });
}

/**
 * The select has no name, so the form carries the chosen moment only in the radio called date. The
 * radios are rendered for the first day of the list, and another day gets into the form only once
 * their values are rewritten in the browser. The ids are what a script can find both controls by.
 */
function tourFields(call: Call): Markup {
  const days = tourDays(call);
  return html`
    <div class="field">
      <label>
        <span>Day</span>
        <select id="nextDayOptions">
          ${days.map(({ key, label }) => html`<option value="${key}">${label}</option>`)}
        </select>
      </label>
    </div>
    <fieldset class="day-parts" id="nextDayPartOfDaysOptions">
      <legend class="visually-hidden">Time of day</legend>
      ${parts.map(
        ([label, time], index) =>
          html`<label
            ><input type="radio" name="date" value="${days[0]!.key}T${time}" ${!index && html` checked`} /><span>${label}</span></label
          >`,
      )}
    </fieldset>
  `;
}

/**
 * Returns false for every falsy value, so null and undefined leave no empty row, and neither do 0
 * and an empty text. An amount that is to show as zero must come in as text, such as "$0.00".
 */
export const fact = (label: string, value: string | number | null | undefined) =>
  !!value &&
  html`<div>
    <dt>${label}</dt>
    <dd>${value}</dd>
  </div>`;

/**
 * Puts the text in as markup and does not clean it, so a caller with text from a landlord has to
 * run cleanMarkup first, as listingContent does. The button starts with the same words as
 * data-original-text.
 */
export const moreText = (text: Markup): Markup => html`
  <div class="show-more-container">
    <div class="full-text" data-html-links>${text}</div>
    <button class="link show-more-button" type="button" data-original-text="Show more" data-swap-text="Show less">Show more</button>
  </div>
`;

/**
 * Slides and thumbs are mapped from the same photos in the same order, so the thumb at an index
 * belongs to the slide at that index. Only the first slide loads at once, the others when they
 * come near. The link leads to the full file, with its real size in the data attributes, while the
 * page itself shows the large version. The caller leaves the gallery out when there are no photos.
 */
export function gallery({ photos, name }: Pick<PublicListing, 'name' | 'photos'>): Markup {
  return html`
    <div class="listing-gallery slider" aria-label="Pictures of ${name}" role="group">
      <div class="slides" id="listing-gallery" tabindex="0">
        ${photos.map(
          ({ url, large, width, height }, index) =>
            html`<a class="photo" href="${url}" data-src="${url}" data-width="${width}" data-height="${height}"
              ><img src="${large}" alt="${name}, picture ${index + 1}" width="1200" height="690" ${index > 0 && html` loading="lazy"`}
            /></a>`,
        )}
      </div>
      <button class="slider-back" type="button" aria-label="Back">${icon('Arrows/arrow-left-s-line')}</button>
      <button class="slider-next" type="button" aria-label="Next">${icon('Arrows/arrow-right-s-line')}</button>
      <span class="bullets"></span>
    </div>
    <div class="thumbs" id="listing-gallery-thumbs">
      ${photos.map(({ small }, index) => html`<button type="button" aria-label="Picture ${index + 1}"><img src="${small}" alt="" loading="lazy" width="180" height="120" /></button>`)}
    </div>
  `;
}

/** `url` is its own address, and `from` leads back. */
export function listingContent(call: Call, home: PublicListing, url: string, from: Markup): Markup {
  const { uuid, id, name, address, position, rent, schedule, available, lease, deposit, type, bedrooms, bathrooms, area } = home;
  const { description, terms, amenities, pets, petsDeposit, petsFee, petsPolicy, contact, phone, photos, video, yearBuilt } = home;
  // Without online applications fee and screening are undefined, so their two rows drop out along
  // with the button and the dialog for applying.
  const { mayApply, fee, screening } = home;
  // Exactly one of the buttons is primary: applying where that is possible, otherwise the tour.
  const actions = html`
    ${mayApply && html`<button class="button primary" type="button" data-modal="apply-now-modal">Apply now</button>`}
    <button class="button${!mayApply && ' primary'}" type="button" data-modal="tour-modal">Request a tour</button>
  `;
  // Description and terms hold markup and go through cleanMarkup, while the pet policy is put in
  // as plain text. The Set drops amenities with equal labels, as when a landlord types one by hand
  // that is also ticked, and keeps the first place of each. The dialog ids must match the
  // data-modal values of the buttons above them. Only the dialog for applying names the home by
  // its number; the page itself carries the uuid.
  return html`
    <nav class="trail" aria-label="Trail">${from}<span aria-current="page">${name}</span></nav>
    <div class="listing" data-uuid="${uuid}">
      <div class="pictures">${photos.length > 0 && gallery(home)}</div>
      <header>
        <h1>${name}</h1>
        <p class="place">${address}</p>
      </header>
      <aside>
        <section class="rent-box">
          <p class="rent"><strong>${rent ?? 'Ask for the rent'}</strong>${rent && html`<span>${schedule}</span>`}</p>
          <dl>
            ${fact('Available', available)} ${fact('Lease duration', lease)} ${fact('Deposit', deposit)} ${fact('Application fee', fee)}
            ${fact('Screening report', screening)}
          </dl>
          <div class="actions">${actions}</div>
          <div class="listing-contacts">
            <span><b>${contact}</b>${phone && phoneLink(phone)}</span>
            <button class="link" type="button" data-modal="question-modal">Ask a question</button>
          </div>
        </section>
        ${position && html`<div class="map" id="map" data-lon="${position[0]}" data-lat="${position[1]}"></div>`}
        <p class="links">
          <button class="link quiet" id="copy-link" type="button" data-copy="${url}">${icon('Editor/link')} Copy the link</button>
          <button class="link quiet" type="button" data-modal="report-modal">${icon('Business/flag-line')} Report the listing</button>
        </p>
      </aside>
      <article>
        <dl class="facts">
          ${fact('Rental type', type)} ${fact('Bedrooms', bedrooms)} ${fact('Bathrooms', bathrooms)} ${fact('Area', area)}
          ${fact('Year built', yearBuilt)} ${fact('Pets', pets)} ${fact('Pet deposit', petsDeposit)} ${fact('Monthly pet fee', petsFee)}
        </dl>
        ${
          video &&
          html`<p class="video">
            <a class="button" href="${video}" rel="noopener" target="_blank">${icon('Media/movie-line')} Watch the video tour</a>
          </p>`
        }
        ${description && moreText(cleanMarkup(description))}
        ${
          amenities.length > 0 &&
          html`<ul class="tags">
            ${[...new Set(amenities)].map((amenity) => html`<li>${amenity}</li>`)}
          </ul>`
        }
        ${
          terms &&
          html`<h2>Terms</h2>
            <div data-html-links>${cleanMarkup(terms)}</div>`
        }
        ${
          petsPolicy &&
          html`<h2>Pet policy</h2>
            <p class="typed" data-html-links>${petsPolicy}</p>`
        }
      </article>
    </div>
    ${dialog({
      id: 'question-modal',
      title: 'Ask a question',
      form: 'questionForm',
      asksForSignIn: true,
      content: html`${personFields} ${field('message', { label: 'Message', isLong: true, max: 5000 })}`,
      footer: submit('Send the question'),
    })}
    ${dialog({ id: 'tour-modal', title: 'Request a tour', form: 'tourForm', asksForSignIn: true, content: html`${tourFields(call)} ${personFields}`, footer: submit('Request a tour') })}
    ${
      mayApply &&
      dialog({
        id: 'apply-now-modal',
        data: html`data-listing-id="${id}"`,
        title: 'Apply now',
        form: 'applyNowForm',
        content: html`
          <p>You fill in your application in an account of your own, where you also find the answer.</p>
          <div class="field">
            <label
              ><span class="required">Email</span
              ><input id="continue-with-email-input" name="email" type="email" autocomplete="email" required
            /></label>
            <small role="alert"></small>
          </div>
        `,
        footer: html`
          <button class="button primary" type="submit" data-disable="continue-with-email-input">Continue with email</button>
          <button class="button" id="continue-with-social-media" type="button">Continue with another service</button>
        `,
      })
    }
    ${reportDialog}
  `;
}
