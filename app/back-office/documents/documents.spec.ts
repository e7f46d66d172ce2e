/*
 * Runs the library's screens from route to request: each test opens an address with openScreen, on
 * top of a local host that answers the API calls, and then works the page through harnesses by
 * label. The component imports without names are there just to load those modules, while the two
 * state lists supply the routes. Between them the tests follow a group from creation to a scoped
 * template, the rules of the scope form, unsaved texts, conflicting changes, and who may see or
 * change the library.
 */
import { TestBed } from '@angular/core/testing';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { localHost } from '@app/core/testing/local-host';
import { HttpRequest } from '@angular/common/http';
import { UserRole } from '@app/core/user/user-role';
import { Company } from '@frontend/global/company/company';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { EditorHarness } from '@app/ui/forms/rich-text/testing/editor.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import './group/group-view.component';
import './group/groups-edit.component';
import './settings/document-settings.component';
import './template/system-document-edit.component';
import './template/system-document-view.component';
import { states as groupStates } from './document-group.states';
import { states as documentStates } from './system-document.states';

const feature = { states: { staff: [...groupStates, ...documentStates] } };
/**
 * Each call asks for a host of its own. A test that must speak to the host itself, or needs
 * another role, builds the host and calls openScreen directly.
 */
const open = async (path: string) => openScreen(path, { feature, host: await localHost(['documents', 'files', 'properties'], 'staff') });

it('leads from a new group over its first text to the places for which it is', async () => {
  const screen = await open('/group/notice/add');
  // Looks the select up anew at each call, since choosing in one select renders the next: "County"
  // exists only after "Counties" is set to "Custom".
  const select = (label: string) => screen.get(SelectHarness.with({ label }));
  await (await screen.get(InputHarness.with({ label: 'Group title' }))).setValue('Snow');
  // The section in the address decides which types are on offer, and for notices there is just
  // this one.
  expect(await (await select('Group type')).options()).toEqual(['Tenant notice']);
  await (await select('Group type')).choose('Tenant notice');
  await screen.click('Add');
  await screen.click('New notices');
  await screen.click('Create template');
  await (await screen.get(EditorHarness)).setValue('Please clear the snow.');
  await screen.click('Next');

  await (await screen.get(ChoiceGroupHarness)).choose('Custom');
  await (await select('State')).choose('North Carolina');
  await (await select('Counties')).choose('Custom');
  await (await select('County')).choose('Wake County');
  await screen.click('Update');
  // The second column is the day of creation, which differs from run to run, so it is left out.
  // What remains is the scope, named by its state, and the status.
  expect(await screen.texts('tbody td:not(:nth-child(2))')).toEqual(['North Carolina', 'Draft']);
});

it('names each place once, and forgets what lies in a state that is no longer meant', async () => {
  const screen = await open('/document/agreement/5103/settings');
  // A function rather than a stored list, because rows come and go during the test and the selects
  // must be collected again.
  const selects = (label: string) => screen.all(SelectHarness.with({ label }));
  await screen.click('Add state');
  const [first, second] = await selects('State');
  // North Carolina is held by the first row. The second row must not offer it, yet the first still
  // must, or its own choice would vanish from its options.
  expect([(await second!.options()).includes('North Carolina'), (await first!.options()).includes('North Carolina')]).toEqual([
    false,
    true,
  ]);
  // The counties belonged to the former state, so a new state sets the row back to all counties
  // and no county select is left.
  await first!.choose('Texas');
  expect([await (await selects('Counties'))[0]!.value(), (await selects('County')).length]).toEqual(['All counties', 0]);

  // Without a state, it is for all of them.
  await screen.click('Remove');
  // Two rows stand here, the one that was loaded and the one added above, so it takes two removals
  // to empty the list.
  await screen.click('Remove');
  await screen.click('Update');
  expect(await screen.texts('[data-test=title]')).toContain('All states');
});

it('finds an unsaved text again, with its fields, until it is saved', async () => {
  const screen = await open('/group/agreement/5001/view');
  const elements = [{ token: 'a', type: 'custom', field_key: 'signature', assignee_type: 'sender' }];
  const content = '<p>Begun <span class="custom-card" data-token="a" data-name="signature" data-type="custom"></span></p>';
  // The draft is stored before the add screen opens, as JSON that holds both the text and its
  // fields. The key carries the section and the group, 5001, for which the screen is then opened.
  await TestBed.inject(LocalStorageService).set('@7@agreement-template-5001-group', JSON.stringify({ content, elements }));
  // Goes to the add screen anew on each call, so the editor shows what that screen starts with and
  // not what an earlier visit left in it.
  const begun = async () => {
    await screen.goTo('/document/agreement/5001/add');
    return (await screen.get(EditorHarness)).value();
  };
  expect(await begun()).toContain('Begun');
  await screen.click('Next');
  // The expected array must match in length too, so this also proves that the template was created
  // by one request and not by two.
  expect(screen.sent('POST /admin/documents')).toMatchObject([{ content, elements }]);
  expect(await begun()).toBe('');
});

it('publishes nothing over newer work, and says why', async () => {
  // The host is kept in a variable here, because the test changes the template behind the back of
  // the open screen.
  const host = await localHost(['documents', 'files', 'properties'], 'staff');
  const screen = await openScreen('/document/agreement/5104/view', { feature, host });
  // Sends a request straight to the host, past the screen, which therefore learns nothing of the
  // change.
  const ask = async (method: 'GET' | 'PUT', body: object | null = null) =>
    (await host.answer(new HttpRequest(method, 'http://api.test/admin/documents/5104', body))) as { updated_at: string; status: string };
  // The screen has already loaded the template by now. The PUT carries the current updated_at and
  // is accepted, which leaves the screen with an older state than the host has.
  const { updated_at } = await ask('GET');
  await ask('PUT', { content: '<p>New</p>', updated_at });

  // Publishing from the outdated screen must leave the newer content and the drafted status as
  // they are, keep the user on the page and show the reason.
  await screen.click('Publish template');
  expect(await ask('GET')).toMatchObject({ content: '<p>New</p>', status: 'drafted' });
  expect([screen.url, (await screen.texts()).join()]).toEqual([
    '/document/agreement/5104/view',
    expect.stringContaining('changed in another place'),
  ]);
});

// Each row gives the address, the role and where the visit ends. A role without the right to view
// lands on the start page, for a group list as for a single template.
it.each([
  ['/group/agreement/list', UserRole.Support, '/'],
  ['/document/agreement/5101/view', UserRole.Marketing, '/'],
  ['/group/agreement/list', UserRole.Legal, '/group/agreement/list'],
])('opens %s for the role "%s": %s', async (address, role, end) => {
  const host = await localHost(['documents', 'files', 'properties'], 'staff', { role });
  expect((await openScreen(address, { feature, host })).url).toBe(end);
});

it('lets nobody change the library under another brand', async () => {
  const screen = await open('/group/agreement/list');
  const organization = { host: 'dormly.test', name: 'Dormly', short_name: 'Dormly' };
  // The brand changes after the first screen is open, so the checks below hold only if guards and
  // actions read window.company at the time of use.
  window.company = new Company('dormly', { dormly: organization });
  await screen.goTo('/group/agreement/5001/view');
  // Viewing still works under the other brand. Just the means of changing are gone, from the menu
  // for new templates to the edit action.
  expect(await screen.texts('[data-test=new-template-options], [data-test=edit]')).toEqual([]);
  for (const address of ['/group/agreement/add', '/document/agreement/5001/add', '/document/agreement/5101/settings']) {
    // A refused navigation may reject. That is swallowed, since the address checked next is what
    // counts: it must still be the page from which the visit began.
    await screen.goTo(address).catch(() => undefined);
    expect(screen.url).toBe('/group/agreement/5001/view');
  }
});
