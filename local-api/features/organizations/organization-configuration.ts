/*
 * Lists, changes and checks the settings of one organization, which are kept as a tree and
 * addressed by dotted paths such as "services.google.client_id". Listing turns the tree into
 * entries of key, value and validations, with a mark in place of each secret that is set. A change
 * folds the sent pairs over the stored tree, gathers faults by their place and writes once at the
 * end, so a refused request leaves the organization as it was. The health check applies the rules
 * of a change to what is stored.
 */
import { HealthCheckStatus } from '@app/back-office/organizations/api/company-configuration';
import {
  type CompanyElements,
  type CompanyField,
  SECRET_MARK,
  companyElements,
  companyFields,
  fitsMedia,
} from '@app/back-office/organizations/api/company-fields';
import { CompanyHealthCheckHelper } from '@app/back-office/organizations/api/company-health-check';
import { valueAt, withValue } from '@app/back-office/organizations/api/company-tree';
import { isSiteAddress } from '@app/ui/forms/validation/validators/text-rules';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { anything, list, record, text } from '../../core/fields';
import { seal } from '../../core/secret';
import { type Organization, organizationNamed, organizations as organizationTable } from '../configuration/organizations';
import { brandMedia, isDrawing } from './media';

/** The one that the address or the filter names. */
export function organizationIn({ asked, filter, store }: Call): Organization {
  // The slug of the address wins; the filter is read only where the path has none, as for the
  // health checks.
  const found = organizationNamed(store, asked.params['slug'] ?? String(filter['organization']));
  if (!found) throw notFound();
  return found;
}

/** The same rules that forms read. */
const tests: Readonly<Record<string, (value: unknown) => boolean>> = {
  // False and 0 count as given, so a switch that is off still passes.
  required: (value) => value !== null && value !== undefined && value !== '',
  string: (value) => typeof value === 'string',
  email: (value) => /^[^\s@]+@[^\s@]+$/.test(String(value)),
  url: (value) => isSiteAddress(String(value)),
  alpha: (value) => /^[a-z]+$/i.test(String(value)),
  // Number would turn null and an empty text into 0, but faultOf has returned before such a value
  // gets here.
  numeric: (value) => Number.isFinite(Number(value)),
  boolean: (value) => typeof value === 'boolean',
};

/**
 * A switch gets its boolean rule here, so the listing tells forms the same rule that faultOf
 * applies.
 */
const rulesOf = ({ kind, rules = [] }: CompanyField): readonly string[] => [...rules, ...(kind === 'switch' ? ['boolean'] : [])];

/**
 * Gives the first fault or undefined. An empty value ends the check early: it is a fault where the
 * field is required, and otherwise passes without meeting the options, the length or the other
 * tests. That is how an optional field can be cleared.
 */
function faultOf(field: CompanyField, value: unknown): string | undefined {
  const rules = rulesOf(field);
  if (!tests['required']!(value)) return rules.includes('required') ? 'Required field' : undefined;
  if (field.options && !field.options.some(({ key }) => key === value)) return 'Choose one of the offered values.';
  // Somebody has typed into what stands in its place: the provider would let nobody in any more.
  if (field.kind === 'secret' && value !== SECRET_MARK && String(value).includes(SECRET_MARK[0]!)) return 'Enter the whole secret.';
  // The rule carries its number: "max:255" cut after four characters gives 255. Without such a
  // rule the limit is Infinity, which no length exceeds.
  const most = Number(rules.find((rule) => rule.startsWith('max:'))?.slice(4) ?? Infinity);
  if (String(value).length > most) return `Must be at most ${most} characters.`;
  // Rules without a test of that name, such as "max:255", are passed over here.
  return rules.some((rule) => tests[rule] && !tests[rule](value)) ? 'This value is not valid.' : undefined;
}

/**
 * A secret that is not set stays empty, so a reader can tell it from one that is hidden.
 */
const masked = (fields: Readonly<Record<string, CompanyField>>, item: object): object =>
  Object.entries(fields)
    .filter(([path, { kind }]) => kind === 'secret' && valueAt(item, path))
    .reduce((all, [path]) => withValue(all, path, SECRET_MARK), item);

/** Paths of a tree that have no place of their own. */
function otherPaths(tree: unknown, before = ''): string[] {
  // What is named here is left out of the other paths. For "host" this means that it is not listed
  // among them and that changeConfiguration does not accept it as one of them.
  const known = [...Object.keys(companyFields), ...companyElements.map(({ key }) => key), 'media', 'host'];
  return Object.entries(tree as object).flatMap(([step, value]: [string, unknown]) => {
    const path = before + step;
    if (known.includes(path)) return [];
    // Lists and null are leaves, objects are walked: { a: { b: 1, c: [2] } } gives "a.b" and
    // "a.c". An empty object gives no path.
    return value && typeof value === 'object' && !Array.isArray(value) ? otherPaths(value, `${path}.`) : [path];
  });
}

export function listConfiguration(call: Call) {
  const { config } = organizationIn(call);
  // A missing value becomes null, since JSON would drop an undefined one and the entry would lose
  // its value.
  const entry = (key: string, value: unknown, validations: readonly string[] = []) => ({
    key,
    value: value ?? null,
    meta: { validations },
  });
  const chosen = Object.entries(config.media ?? {}).map(([name, file]) => [name, file && { ...file, file_url: '' }]);
  return [
    ...Object.entries(companyFields).map(([key, field]) => entry(key, valueAt(masked({ [key]: field }, config), key), rulesOf(field))),
    ...companyElements.map(({ fields, key }) =>
      entry(
        key,
        ((valueAt(config, key) ?? []) as object[]).map((item) => masked(fields, item)),
      ),
    ),
    entry('media', Object.fromEntries(chosen)),
    ...otherPaths(config).map((key) => {
      const value = valueAt(config, key);
      return entry(key, value, [typeof value === 'string' ? 'string' : typeof value === 'boolean' ? 'boolean' : 'numeric']);
    }),
  ];
}

type Errors = Record<string, string>;

/** Without a name of its own, nobody could tell which one is meant. */
function readElements(
  call: Call,
  { fields, idKey }: CompanyElements,
  sent: unknown,
  stored: readonly object[],
  path: string,
  errors: Errors,
): object[] {
  // What is no list has no places to report, so it ends the request at once, while faults inside
  // the elements are gathered in errors.
  if (!Array.isArray(sent)) throw invalid({ [path]: 'Must be a list.' });
  // Names are compared without outer spaces and case, so "Owners" and " owners" clash.
  const names = sent.map((item) => String(valueAt(item, idKey)).trim().toLowerCase());
  // The stored element is needed for secrets that come back as a mark. It is sought by name, then
  // by place if the count is unchanged: with A and B stored and C and B sent, C takes over the
  // secret of A. With another count, a new name has nothing to take over.
  return sent.map((item: object, place) => {
    // One that was renamed stands where it stood.
    const before =
      stored.find((each) => valueAt(each, idKey) === valueAt(item, idKey)) ?? (sent.length === stored.length ? stored[place] : {});
    // Building starts from an empty object, so properties that the fields don't name are dropped.
    const read = Object.entries(fields).reduce<object>((all, [key, field]) => {
      const value = valueAt(item, key);
      const kept = field.kind === 'secret' && value === SECRET_MARK ? valueAt(before, key) : value;
      // A mark with nothing stored behind it is checked as an empty value, so a required secret is
      // reported as missing. With something stored, the mark itself is checked, not the stored
      // text, whose length may differ.
      const fault = faultOf(field, kept && value);
      if (fault) errors[`${path}.${place}.${key}`] = fault;
      // Only a newly typed secret is sealed. One taken over from the stored element goes back as
      // it is, as sealing it again would wrap it twice.
      return withValue(all, key, field.kind === 'secret' && kept === value && kept ? seal(call, String(kept)) : kept);
    }, {});
    // The first of a name is left alone and later ones get the fault: for a, b, a it is the one at
    // place 2.
    if (names.indexOf(names[place]!) < place) errors[`${path}.${place}.${idKey}`] = 'There is one of this name already.';
    return read;
  });
}

function readMedia(call: Call, { config, key }: Organization, sent: unknown, path: string): object {
  // The result holds just the names that were sent, and a name sent with null is kept as null.
  const chosen = Object.entries((sent ?? {}) as Record<string, { file_id?: number } | null>).map(([name, file]) => {
    if (!file) return [name, null];
    const found = call.store.find(brandMedia, Number(file.file_id));
    // A file that isn't found has no organization to match either, so both cases get the same
    // answer.
    if (found?.organization !== key) throw invalid({ [path]: 'Choose a file of this organization.' });
    // A file that already stands in this place is not tested for its kind again, so saving the
    // form unchanged goes through.
    const isNew = found.id !== config.media?.[name]?.file_id;
    if (isNew && !fitsMedia(name, isDrawing(found, call.store))) throw invalid({ [path]: 'Choose a picture of another kind.' });
    return [name, { file_id: found.id }];
  });
  return Object.fromEntries(chosen);
}

/** A provider without a client or its secret can't let anybody in. */
function followCredentials(config: object, changed: readonly string[]): object {
  return ['services.facebook', 'services.apple-id', 'services.google'].reduce((all, prefix) => {
    // Only providers with a key in this request are looked at; the others keep their switch as it
    // is.
    if (!changed.some((key) => key.startsWith(`${prefix}.`))) return all;
    // The credentials are read after the changes, so an emptied client_id turns the provider off
    // even if the same request turned it on.
    const isReady = [`${prefix}.client_id`, `${prefix}.client_secret`].every((key) => valueAt(all, key));
    return isReady ? all : withValue(all, `${prefix}.enabled`, false);
  }, config);
}

export function changeConfiguration(call: Call): void {
  const organization = organizationIn(call);
  const { configs } = call.body({ configs: list(record({ key: text(255), value: anything }), 200) });
  const errors: Errors = {};
  // These come from the stored tree, so a request can change such a key but can't introduce a new
  // one.
  const others = otherPaths(organization.config);
  // Pairs apply in the order sent, each to what the earlier ones left, so of two with the same key
  // the later counts.
  const config = configs.reduce<object>((all, { key, value }, index) => {
    const path = `configs.${index}.value`;
    const elements = companyElements.find((each) => each.key === key);
    if (elements) return withValue(all, key, readElements(call, elements, value, (valueAt(all, key) ?? []) as object[], path, errors));
    if (key === 'media') return withValue(all, key, readMedia(call, organization, value, path));
    const field = companyFields[key] ?? (others.includes(key) ? { label: key } : undefined);
    if (!field) throw invalid({ [`configs.${index}.key`]: 'There is no such key.' });
    // The mark means that the secret is unchanged. Going on would seal the mark itself and lose
    // the stored secret.
    if (field.kind === 'secret' && value === SECRET_MARK) return all;
    const fault = faultOf(field, value);
    if (fault) errors[path] = fault;
    // An empty secret is stored without sealing, so it still reads as not set.
    return withValue(all, key, field.kind === 'secret' && value ? seal(call, String(value)) : value);
  }, organization.config);
  if (Object.keys(errors).length) throw invalid(errors);
  const changed = followCredentials(
    config,
    configs.map(({ key }) => key),
  );
  call.store.change(organizationTable, organization.id, { config: changed as Organization['config'] });
}

export function checkHealth(call: Call) {
  const { config } = organizationIn(call);
  return CompanyHealthCheckHelper.getHealthCheckKeys().map((key) => {
    const value = valueAt(config, key);
    // A missing value is told apart from one that breaks its rules. False and 0 count as missing
    // here.
    if (!value) return { key, status: HealthCheckStatus.Invalid };
    const isWrong = !!companyFields[key] && !!faultOf(companyFields[key], value);
    return { key, status: isWrong ? HealthCheckStatus.InvalidConfig : HealthCheckStatus.Valid };
  });
}
