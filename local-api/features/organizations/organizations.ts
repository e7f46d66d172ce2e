/*
 * Lets staff list, add, open, close and delete organizations, and hands their settings over to the
 * configuration functions. The resource turns a stored row into the record that pages read,
 * picking a few values out of the settings and hiding the rest. Routes with a slug find their row
 * through organizationIn, which answers with not found before anything is changed.
 */
import type { CompanyRecord } from '@app/back-office/organizations/api/company-configuration';
import { OrganizationPermission } from '@app/back-office/shell/api/staff-permissions';
import { ActionRule } from '@app/features/payments/api/action-rule';
import { CompanyId } from '@frontend/global/company/company';
import type { Call } from '../../core/call';
import { itemDocument, listDocument } from '../../core/document';
import { forbidden, invalid } from '../../core/errors';
import { resource, routes } from '../../core/feature';
import { text, whole } from '../../core/fields';
import { containing } from '../../core/rules';
import { isStaff } from '../../core/user';
import { users } from '../accounts/users';
import { type Organization, organizationNamed, organizations as organizationTable } from '../configuration/organizations';
import { brandMedia } from './media';
import { changeConfiguration, checkHealth, listConfiguration, organizationIn } from './organization-configuration';

/**
 * The settings hold secrets, so config is hidden as a whole and each value that may be told is
 * picked by an attribute. The key goes out under the name slug.
 */
export const organizations = resource<Organization, CompanyRecord>({
  type: 'organization',
  visible: (_organization, { me }) => isStaff(me),
  hidden: { config: true, key: true },
  attributes: {
    slug: ({ key }) => key,
    name: ({ config }) => config.name,
    short_name: ({ config }) => config.short_name,
    host: ({ config }) => ({ value: config.host }),
    is_enabled: ({ is_enabled }) => (is_enabled ? 1 : 0),
  },
  relations: {
    rules: {
      of: 'organization_rules',
      attributes: {
        can_run_commands: () => ActionRule.forbid('no_commands', 'There are no commands for this organization.'),
        // This tells a page beforehand whether people stand in the way. The delete route counts
        // them again, as it can be called without reading the rule.
        can_delete: ({ key }, { store }) =>
          store.by(users, 'organization', key).length ? ActionRule.forbid('has_users') : ActionRule.allow(),
      },
    },
  },
  filters: { search: containing(({ config, key }) => [key, config.name, config.host]) },
});

/** Where a page, the API and public sites are found. */
const TAKEN = ['api', 'app', 'phone', 'www'];

/**
 * Takes the key from the host, so the two can't differ: "oakline.localhost" gives the key and slug
 * "oakline".
 */
function add(call: Call): { slug: string } {
  const { host: sent, name, short_name } = call.body({ host: text(100), name: text(255), short_name: text(10) });
  // The pattern below knows small letters only, so case and outer spaces go first.
  const host = sent.trim().toLowerCase();
  // One label of letters, digits and inner hyphens may stand before ".localhost".
  // "oak-line.localhost" gives "oak-line", while "-oak.localhost" and "a.b.localhost" don't match
  // and leave the key empty.
  const [, key = ''] = /^([a-z0-9](?:[a-z0-9-]*[a-z0-9])?)\.localhost$/.exec(host) ?? [];
  if (!key || TAKEN.includes(key)) throw invalid({ host: 'Must be a host such as "oakline.localhost".' });
  if (organizationNamed(call.store, key)) throw invalid({ host: 'This host is taken.' });
  // A new organization starts closed and needs a PATCH with is_enabled 1 to open.
  call.store.add(organizationTable, { key, is_enabled: false, config: { host, name: name.trim(), short_name: short_name.trim() } });
  return { slug: key };
}

function demandOther({ key }: Organization): void {
  if (key === CompanyId.Keystead) throw forbidden('The product’s own organization stays as it is.');
}

export const organizationRoutes = routes((api) => {
  const access = { staff: OrganizationPermission, isCommon: true };
  api.get('/organizations', access, (call) => listDocument(call, organizations));
  // There is no slug in this path, so the organization comes from the filter.
  api.get('/organizations/health_checks', access, checkHealth);
  api.get('/organizations/:slug', access, (call) => itemDocument(call, organizations, organizationIn(call)));
  api.post('/organizations', access, add);
  api.patch('/organizations/:slug', access, (call) => {
    const organization = organizationIn(call);
    const { is_enabled } = call.body({ is_enabled: whole(0, 1) });
    // Only closing is refused for the product's own organization; sending 1 for it goes through.
    if (!is_enabled) demandOther(organization);
    call.store.change(organizationTable, organization.id, { is_enabled: !!is_enabled });
  });
  api.delete('/organizations/:slug', access, (call) => {
    const organization = organizationIn(call);
    // Both refusals come before the first removal, so a refused request leaves the pictures in
    // place.
    demandOther(organization);
    if (call.store.by(users, 'organization', organization.key).length) throw invalid({}, 'People are registered with this organization.');
    // The rows are copied first, so that removing them can't disturb the list being walked.
    for (const { id } of [...call.store.by(brandMedia, 'organization', organization.key)]) call.store.remove(brandMedia, id);
    call.store.remove(organizationTable, organization.id);
  });
  api.get('/organizations/:slug/configuration', access, listConfiguration);
  api.patch('/organizations/:slug/configuration', access, changeConfiguration);
});
