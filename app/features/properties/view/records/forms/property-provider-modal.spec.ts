/*
 * Runs the add flow through the opened utilities page against canned answers, and checks the
 * request that leaves it. The house starts with one provider, and the test expects the second to
 * travel as an added entry.
 */
import { documentOf } from '@app/core/testing/played-host';
import { UserClientRole } from '@app/core/user/user-role';
import { ProfessionalGeneralProvider } from '@app/features/professional-categories/api/general-provider';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../../properties.lazy-states';

const pro = (id: number, name: string) => ({ id, name, role: UserClientRole.Professional, email: null, phone: null, website: null });
/**
 * The provider already stored; its professional is also among the contacts, next to the one the
 * test picks.
 */
const water = { id: 4, professional: pro(7, 'Water Works'), utility_category_id: ProfessionalGeneralProvider.Water, amount: 640 };
const house = {
  id: 1,
  name: 'Oak House',
  currency: 'USD',
  providers: [water],
  meta: { id: 1 },
  assignedAdmins: [],
  gallery: [],
  files: [],
};

it('adds a provider to the others of the property', async () => {
  const screen = await openScreen('/property/1/view/utilities', {
    feature,
    answers: {
      'GET /property/1': documentOf(house),
      'GET /maintenance_requests/default_assignees': { list: [{ id: 1, type: 'User', assignable: { id: 2, name: 'Marcus Reed' } }] },
      'GET /contacts': documentOf([pro(7, 'Water Works'), pro(8, 'Lone Star Electric')]),
      'PUT /property/1/utilities': {},
    },
  });
  // Opens the dialog; the later click on the same label submits it, as the button of a new record
  // also reads Add.
  await screen.click('Add');
  await (await screen.get(SelectHarness.with({ label: 'Utility' }))).choose('Internet');
  await (await screen.get(SelectHarness.with({ label: 'Service Pro' }))).choose('Lone Star Electric');
  await (await screen.get(InputHarness.with({ label: 'Estimated monthly cost' }))).setValue('80');
  await screen.click('Add');
  // The typed text 80 arrives as a number and the chosen professional as id 8. Matching is partial
  // within objects, but the outer array demands exactly one request.
  expect(screen.sent('PUT /property/1/utilities')).toMatchObject([
    { providers: { added: { 0: { professional: 8, utility_category_id: ProfessionalGeneralProvider.Internet, amount: 80 } } } },
  ]);
});
