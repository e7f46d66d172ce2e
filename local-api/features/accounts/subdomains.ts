import { SUBDOMAIN_LENGTH } from '@app/features/website/api/website-terms';
import type { Call } from '../../core/call';
import { wrongFields } from './field-errors';
import { users } from './users';

/** Where the service itself is found, or where people would take a site for the service. */
const OWN_HOSTS = [
  ...['www', 'app', 'api', 'phone', 'support', 'help', 'status', 'docs', 'blog', 'static', 'cdn'],
  ...['admin', 'administrator', 'root', 'staff', 'security', 'secure', 'abuse', 'legal'],
  ...['mail', 'email', 'smtp', 'imap', 'webmail', 'postmaster', 'hostmaster', 'webmaster', 'noreply', 'ftp'],
  ...['login', 'signin', 'signup', 'auth', 'account', 'accounts', 'pay', 'payments', 'billing'],
];

/** The site of whoever has chosen no name. */
export const usualSubdomain = (accountId: number): string => `listings${accountId}`;

/** Landlords and service pros share the names below the service's host. */
export function demandFreeSubdomain({ me, store }: Call, subdomain: string): void {
  const { min, max } = SUBDOMAIN_LENGTH;
  if (!/^[a-z0-9]+(-[a-z0-9]+)*$/.test(subdomain) || subdomain.length < min || subdomain.length > max) {
    throw wrongFields({ subdomain: `Use ${min} to ${max} lowercase letters and digits, with single hyphens between them.` });
  }
  const isTaken = store.by(users, 'subdomain', subdomain).some(({ accountId }) => accountId !== me.accountId);
  const isReserved = OWN_HOSTS.includes(subdomain) || (/^listings\d+$/.test(subdomain) && subdomain !== usualSubdomain(me.accountId));
  if (isTaken || isReserved) throw wrongFields({ subdomain: 'This name is taken. Please choose another one.' });
}
