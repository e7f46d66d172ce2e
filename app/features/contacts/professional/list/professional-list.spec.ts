/*
 * Checks the service pro list through its real routes, with the contacts request answered from two
 * made-up records. One test follows the address into the request and the shown categories; the
 * other follows choices in the filter panel back into the address. Both start from the same helper
 * and differ in the query they open.
 */
import { documentOf } from '@app/core/testing/played-host';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { ProfessionalCategory, ProfessionalHomeService } from '@app/features/professional-categories/api/professional-category';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../contacts.lazy-states';

const { HomeServices, Other, Plumbing } = ProfessionalCategory;
const { Electricians, Locksmith } = ProfessionalHomeService;

const [yes, no] = [{ allowed: true }, { allowed: false }];
/**
 * Category takes a main category as well as a service within one, which is why the two records
 * below differ in kind: one is an electrician, the other has the main category Other.
 */
const professional = (id: number, name: string, category: number) => ({
  id,
  name,
  category,
  email: null,
  phone: null,
  status: ContactStatus.Draft,
  archived_at: null,
  avatar: null,
  rules: { id, archive: yes, unarchive: no, connect: yes, disconnect: no, reconnect: no },
});
const found = [professional(7, 'Kenji Mori', Electricians), professional(8, 'Ida Holt', Other)];

const open = (query: string) =>
  openScreen(`/users/professionals?${query}`, {
    feature,
    answers: { 'GET /contacts': documentOf(found, { import_forbid_reason: null }) },
  });

it('asks for service pros as its address says, and tells what they work in', async () => {
  // The address says connected while the request must carry 2, so this also covers the translation
  // of the status. The ids travel as strings, 150 and 153.
  const screen = await open(`category_id=${HomeServices}&subcategory_id=${Electricians}&statuses=connected&search=a`);
  expect(screen.sent('GET /contacts')).toMatchObject([
    {
      'filter[roles]': 'professional',
      'filter[category_id]': '150',
      'filter[subcategory_id]': '153',
      'filter[statuses]': '2',
      'filter[search]': 'a',
    },
  ]);
  expect(await screen.texts('[data-test=category]')).toEqual(['Home services / Electricians', 'Other']);
});

it('forgets the services of another category, and brings them back with the first one', async () => {
  const screen = await open(`category_id=${HomeServices}&subcategory_id=${Electricians}&subcategory_id=${Locksmith}`);
  await screen.click('Home services +2');
  const [category] = await screen.all(SelectHarness);
  // Finds the selects anew on each call, because the second one comes and goes with the category.
  // Undefined means that there is no such select, while an empty string means that it is there
  // with nothing chosen.
  const services = async () => {
    const [, subcategory] = await screen.all(SelectHarness);
    return subcategory && (await subcategory.value());
  };
  expect(await services()).toBe('Electricians, Locksmith');
  await category!.choose('Plumbing');
  expect(await services()).toBe('');
  await category!.choose('Other');
  expect(await services()).toBeUndefined();
  await category!.choose('Home services');
  expect(await services()).toBe('Electricians, Locksmith');
  // Leaves the remembered services of the first category behind on purpose: after Apply the
  // address must hold the plumbing category alone.
  await category!.choose('Plumbing');
  await screen.click('Apply');
  expect(screen.url).toBe(`/users/professionals?category_id=${Plumbing}`);
});
