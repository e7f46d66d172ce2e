/*
 * Serves a page for an identity session in place of the payment provider's: the configuration
 * hands out its address, and the route renders what the session with the asked token was given.
 */
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { ownPage } from '../../core/own-page';
import { configuration } from '../configuration/configuration.part';
import { identitySessions } from '../payment-provider/identity-sessions';

/**
 * One constant for the links and the route, so that the two stay together.
 */
const PATH = '/dev/payments/identity_sessions';

/** Where the payment provider shows staff what it has collected. */
export const sessionConfiguration = configuration(({ origin }) => ({
  verification: { stripe: { session: { live_link: `${origin}${PATH}`, test_link: `${origin}${PATH}` } } },
}));

/**
 * A key without an entry here is shown under its own name.
 */
const names: Record<string, string> = {
  name: 'Name',
  birthday: 'Date of birth',
  address: 'Address',
  last4: 'Last 4 digits',
  photo: 'Photo',
};

export const sessionDetails = routes((api) => {
  api.get(`${PATH}/:token`, { open: true }, (call) => {
    const [session] = call.store.by(identitySessions, 'token', call.asked.params['token']);
    if (!session) throw notFound();
    // Keys and values are both escaped, as they are put into markup. Of a photo nothing is printed
    // but that it is attached.
    const given = Object.entries(session.given ?? {}).map(
      ([key, value]) =>
        `<li><article><h2>${escapeHtml(names[key] ?? key)}</h2>${key === 'photo' ? 'Attached' : escapeHtml(value)}</article></li>`,
    );
    return ownPage(call, {
      title: 'Identity session',
      content: `<p>In place of the payment provider: ${escapeHtml(session.type)}, ${escapeHtml(session.status)}</p>
        ${given.length ? `<ul>${given.join('')}</ul>` : '<small>Nothing was handed in.</small>'}`,
    });
  });
});
