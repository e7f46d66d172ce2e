/*
 * Lets a landlord ask for one domain of their own and lets staff decide on it. A request starts as
 * New, the landlord submits it, and staff then verify, activate or reject it, each step allowed
 * only from the statuses in one table. Adding, changing, removing and submitting refuse staff, so
 * the two sides cannot do each other's work. The list and the counter share one filter for what
 * staff see.
 */
import { DomainPermission } from '@app/back-office/shell/api/staff-permissions';
import { CounterType } from '@app/core/counters/counter-type';
import { UserRole } from '@app/core/user/user-role';
import { FeedType } from '@app/features/feed/api/feed-type';
import { DomainRequestStatus, DomainStatusHelper } from '@app/features/website/api/domain-request';
import type { Call } from '../../core/call';
import { itemDocument } from '../../core/document';
import { forbidden, invalid } from '../../core/errors';
import { counters, routes } from '../../core/feature';
import type { Kind } from '../../core/fields';
import { organizationTable } from '../../core/tables';
import { isStaff } from '../../core/user';
import { tellTeam, users } from '../accounts/users';
import { mailNews } from '../feed/feed';
import { fileSent } from '../files/row-files';
import { isListed } from '../staff-users/access';
import { type DomainRequestRow, domainFiles, domainRequests } from './websites';

/** Landlords have their own, staff those of the organization that they have chosen. */
function areListed(call: Call): (request: DomainRequestRow) => boolean {
  // Built once per call, then asked for each row. For anyone but staff the test ends before the
  // account is looked up. This local name hides the brand check of the same name below.
  const isOurs = isListed(call);
  return ({ accountId }) => !isStaff(call.me) || isOurs(call.store.find(users, accountId)!);
}

const HOST_NAME = /^(?!-)([a-z0-9-]{1,63}(?<!-)\.(?!-))+[a-z]{2,63}$/;
/** Hosts of a brand, whatever stands before and behind its name. */
const isOurs = (host: string, { store }: Call): boolean => store.all(organizationTable).some(({ key }) => `.${host}`.includes(`.${key}.`));

/** Somebody may copy it from the address bar. */
const hostName: Kind<string> = {
  read(sent, { call, errors, path }) {
    const host =
      typeof sent === 'string'
        ? sent
            .trim()
            .toLowerCase()
            .replace(/^https?:\/\/|\/$/g, '')
        : '';
    if (!host) errors[path] = 'Required field';
    else if (host.length > 253 || !HOST_NAME.test(host) || isOurs(host, call))
      errors[path] = 'Must be a domain that you own, such as www.example.com.';
    return host;
  },
};

function demandFree({ store }: Call, domain: string, id?: number): void {
  // Without an id, as on adding, every row with the domain counts. On a change the request's own
  // row is left out. Status plays no part, so a rejected request still holds its domain.
  if (store.by(domainRequests, 'domain', domain).some((other) => other.id !== id)) {
    throw invalid({ domain: 'Somebody has asked for this domain already.' });
  }
}

/** The staff judge what they have been shown. */
function demandOpen({ status }: DomainRequestRow): void {
  if (!DomainStatusHelper.isOpen(status)) throw forbidden('Our team has this domain already. Delete it to ask for another one.');
}

/** Staff read them, and decide; what is asked for is the landlord's. */
function demandLandlord({ me }: Call): void {
  if (isStaff(me)) throw forbidden();
}

const { Active, Configured, Rejected, Submitted } = DomainRequestStatus;

/**
 * Nothing here takes a request that is still New, and nothing leads out of Rejected.
 */
const decisions = {
  verify: { from: [Submitted], to: Configured },
  activate: { from: [Configured], to: Active },
  reject: { from: [Submitted, Configured, Active], to: Rejected },
};

function decide(call: Call, decision: keyof typeof decisions): void {
  const { accountId, domain, id, status } = call.row(domainRequests);
  const { from, to } = decisions[decision];
  // Two people may have the same page open: after the first verify the status is Configured, so a
  // second verify stops here, before anything is written or sent.
  if (!from.includes(status)) throw invalid({}, 'Somebody has decided on this request already. Load the page again.');
  call.store.change(domainRequests, id, { status: to });
  const team = { accountId, section: 'website_settings' } as const;
  if (to === Configured) call.notify(team, FeedType.DomainNameservers);
  if (to === Rejected) call.notify(team, FeedType.DomainDnsError);
  if (to === Active) {
    const text = `Your website is open at ${domain} from now on.`;
    mailNews(call, team, null, { subject: 'Your domain is active', text, link: `https://${domain}` });
  }
  tellTeam(call, accountId);
}

export const domainRoutes = routes((api) => {
  const access = {
    section: 'website_settings',
    roles: [UserRole.Landlord, UserRole.LandlordAdmin, ...DomainPermission.rolesThat('view')],
  };
  api.resource(
    '/domain_requests',
    domainRequests,
    {
      fields: { domain: hostName, favicon: fileSent },
      isListed: areListed,
      create: ({ domain, favicon }, call) => {
        demandLandlord(call);
        const { accountId } = call.me;
        if (call.store.by(domainRequests, 'accountId', accountId).length) throw invalid({ domain: 'You have asked for a domain already.' });
        demandFree(call, domain);
        // The row comes first because the favicon is kept under its id.
        const added = call.store.add(domainRequests, { accountId, domain, status: DomainRequestStatus.New });
        domainFiles.keep(call, added.id, { favicon });
        return added;
      },
      change: (request, { domain = request.domain, favicon }, call) => {
        demandLandlord(call);
        // An omitted domain falls back to the present one and skips both checks, so the favicon
        // can still be replaced after the request was submitted.
        if (domain !== request.domain) {
          demandOpen(request);
          demandFree(call, domain, request.id);
        }
        domainFiles.keep(call, request.id, { favicon });
        return call.store.change(domainRequests, request.id, { domain });
      },
      remove: ({ id, accountId }, call) => {
        demandLandlord(call);
        call.removeWhole(domainRequests, id);
        tellTeam(call, accountId);
      },
    },
    access,
  );
  api.put('/domain_requests/:id/submit', access, (call) => {
    demandLandlord(call);
    const request = call.row(domainRequests);
    demandOpen(request);
    return itemDocument(call, domainRequests, call.store.change(domainRequests, request.id, { status: DomainRequestStatus.Submitted }));
  });
  for (const decision of ['verify', 'activate', 'reject'] as const) {
    api.put(`/domain_requests/:id/${decision}`, { staff: DomainPermission, isCommon: true }, (call) => decide(call, decision));
  }
});

/** Those that wait for staff. */
export const domainCounters = counters([domainRequests], {
  [CounterType.NewDomainRequests]: (call) =>
    DomainPermission.view(call.me.role)
      ? call
          .rows(domainRequests)
          .filter(areListed(call))
          .filter(({ status }) => status === Submitted).length
      : 0,
});
