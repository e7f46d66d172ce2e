/*
 * Lets a landlord answer a service pro's request for a job through a link with a token. The page
 * and the three actions all begin with offerIn, which finds the request by its token and checks
 * that it can still be answered. The actions then run as the landlord and not as the visitor.
 * Hiring or ignoring uses the link up, while a message leaves it working for a later answer.
 */
import { MaintenanceBidPriceType } from '@app/features/maintenance/api/maintenance-terms';
import type { Call } from '../../core/call';
import { forbidden } from '../../core/errors';
import { routes } from '../../core/feature';
import { text } from '../../core/fields';
import { html } from '../../core/markup';
import { fullName, userTable } from '../../core/user';
import { hire, ignoreOne, sayTo } from '../maintenance/job-routes';
import { type BidRequestRow, bidRequests, bids, isOpen, isReady } from '../maintenance/jobs';
import { numberFor, requests } from '../maintenance/requests';
import { profileOf } from '../on-boarding/professional-profile';
import { dialog, field, submit } from './dialogs';
import { missingPage, wwwPage } from './www';

interface Offer {
  bidRequest: BidRequestRow;
  /** Whoever has the link answers with the landlord's rights. */
  landlord: Call;
}

/**
 * Undefined covers every reason alike: an unknown or used token, a bid that is gone or no longer
 * open, or a pro who is not ready. bidRequest.accountId is the pro, bid.accountId the landlord, so
 * the two must not be swapped.
 */
function offerIn(call: Call): Offer | undefined {
  const { store } = call;
  const [bidRequest] = store.by(bidRequests, 'link_token', call.asked.params['token'] ?? '');
  const bid = store.find(bids, bidRequest?.bid_id);
  return bidRequest && bid && isOpen(bid, call) && isReady(bidRequest.accountId, store)
    ? { bidRequest, landlord: call.seenBy(bid.accountId) }
    : undefined;
}

/**
 * For the actions, which answer a script: an ended offer is refused with a short text where
 * offerPage shows a whole page.
 */
function demandOffer(call: Call): Offer {
  const offer = offerIn(call);
  if (!offer) throw forbidden('This offer has been answered, or has ended.');
  return offer;
}

function offerPage(call: Call) {
  const offer = offerIn(call);
  if (!offer)
    throw missingPage(
      call,
      'This offer has ended',
      'It was answered or withdrawn, or the job has ended. You find the request in your account.',
    );
  const { store } = call;
  const { bidRequest, landlord } = offer;
  // offerIn has already found this bid, hence no check for it here.
  const request = store.find(requests, store.find(bids, bidRequest.bid_id)!.request_id)!;
  const pro = store.find(userTable, bidRequest.accountId)!;
  const name = fullName(pro);
  // An amount of 85 reads $85.00, and the page adds "per hour" when the price is by the hour.
  const price = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' }).format(bidRequest.amount);
  // Shared by all three dialogs. data-request-id holds the token from the link, which the action
  // routes expect in their path, and not the id of the row. The work order's number is the one the
  // landlord sees.
  const data = html`data-request-id="${call.asked.params['token']}" data-workorder-id="${numberFor(request, landlord)}"`;
  // The kind forms both ids, so 'hire' gives hire-modal and hire-button. The buttons on the page
  // name the same id in data-modal and must change along with it.
  const question = (kind: 'hire' | 'ignore', title: string, words: string, label: string) =>
    dialog({
      id: `${kind}-modal`,
      data,
      title,
      content: html`<p>${words}</p>`,
      footer: html`<button class="button primary" id="${kind}-button" type="button">${label}</button>`,
    });
  return wwwPage(call, {
    title: `${name} would like to do a job for you`,
    content: html`
      <section class="profile">
        <span class="initials" aria-hidden="true">${pro.firstName.slice(0, 1)}</span>
        <h1>${name}</h1>
        <p>${pro.company || profileOf(call, pro.id)?.company}</p>
        <dl class="facts">
          <div>
            <dt>Your request</dt>
            <dd>${request.title}</dd>
          </div>
          <div>
            <dt>Price</dt>
            <dd>${price}${bidRequest.price_type === MaintenanceBidPriceType.PerHour && ' per hour'}</dd>
          </div>
        </dl>
        <button class="button primary" type="button" data-modal="hire-modal">Hire</button>
        <button class="button" type="button" data-modal="message-modal">Ask something</button>
        <button class="link quiet" type="button" data-modal="ignore-modal">Ignore</button>
      </section>
      ${question('hire', `Hire ${pro.firstName}?`, 'The request is theirs from then on, and others no longer see the job.', 'Yes, hire')}
      ${question('ignore', `Ignore ${pro.firstName}?`, 'They can’t ask for this job again.', 'Yes, ignore')}
      ${dialog({
        id: 'message-modal',
        data,
        title: `Ask ${pro.firstName}`,
        form: 'bidMessageForm',
        content: field('message', { label: 'Message', isLong: true, max: 1000 }),
        footer: submit('Send the message'),
      })}
    `,
  });
}

/** Landlords answer a service pro from the e-mail, without a sign-in. */
export const bidPages = routes((api) => {
  const open = { open: true };
  api.get('/pages/www/bids/:token', open, offerPage);
  const path = '/web/bids/requests/:token';
  // Wraps hire and ignoreOne, which share a signature, into a handler. The offer is checked anew
  // on each request, since it may have ended after the page was opened.
  const answer = (run: (call: Call, id: number) => void) => (call: Call) => {
    const { bidRequest, landlord } = demandOffer(call);
    run(landlord, bidRequest.id);
    // The action may have removed the request, so it is looked up again before the change.
    // Clearing link_token ends the link: the next visit finds no row for it.
    if (call.store.find(bidRequests, bidRequest.id)) call.store.change(bidRequests, bidRequest.id, { link_token: null });
  };
  api.put(`${path}/hire`, open, answer(hire));
  api.put(`${path}/ignore`, open, answer(ignoreOne));
  api.post(`${path}/messages`, open, (call) => {
    // Does not go through answer, as that would clear the token after the first question.
    const { bidRequest, landlord } = demandOffer(call);
    sayTo(landlord, bidRequest.id, call.body({ message: text(1000) }).message);
  });
});
