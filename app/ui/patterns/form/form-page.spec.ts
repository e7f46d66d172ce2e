/*
 * Runs a whole edit page against a played host, from its route to the requests it sends.
 * NoteEditComponent joins the form, its FormPage and NoteApi, while open() goes to the address,
 * waits for the title field and returns the means to read the path. The tests then type and click
 * as a user would, and compare requests, notices, field values and the address reached. They cover
 * the way back, the question before leaving, reloading over unsaved input, and the limits of a
 * form list.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { ResourceApi } from '@app/core/http/resource-api';
import type { Feature } from '@app/core/portals/feature';
import { documentOf, refusal } from '@app/core/testing/played-host';
import { InputHarness } from '../../forms/controls/testing/input.harness';
import type { Entered } from '../../forms/frame/form-frame.directive';
import { FormRows } from '../../forms/model/form-rows';
import { ModalService } from '../../modal/modal.service';
import { openScreen } from '../../testing/open-screen';
import { FormPage } from './form-page';
import { FormPageModule } from './form-page.module';

interface NoteRecord {
  type: 'note';
  attributes: { title: string; costs: string[] };
}

class NoteApi extends ResourceApi<NoteRecord> {
  protected readonly config = { TYPE: 'note', ENDPOINT: '/notes', ITEM: (id: number | string) => `/notes/${id}` } as const;
}

/**
 * Set by the constructor of NoteEditComponent, so a test can reload the page without a reference
 * to the component. It belongs to the component created last, so call it after a screen is open.
 */
let reload: () => void;

const newCost = (cost = '') => new FormControl(cost, { nonNullable: true, validators: Validators.required });

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPageModule],
  providers: [NoteApi],
  template: `
    <form formPage [formGroup]="form" [page]="page" [send]="save">
      <pickline-input formControlName="title" label="Title" validationField />
      <form-section heading="Costs">
        <form-list isCopyable addText="Add cost" name="Cost" [least]="1" [most]="3">
          <ng-template let-cost [formListItem]="form.controls.costs">
            <pickline-input label="Cost" validationField [formControl]="cost" />
          </ng-template>
        </form-list>
      </form-section>
    </form>
  `,
})
class NoteEditComponent {
  private readonly noteApi = inject(NoteApi);
  protected readonly form = new FormGroup({
    title: new FormControl('', { nonNullable: true }),
    costs: new FormRows(newCost, ['']),
  });
  protected readonly page = new FormPage({
    load: (id) => this.noteApi.getItem(id),
    list: { name: 'Notes', link: '/notes' },
    link: ({ id }) => `/notes/${id}`,
    edit: { heading: 'Edit note' },
  });
  /**
   * The id is fixed, since the tests open no other record for editing than 5.
   */
  protected readonly save = (entered: Entered<typeof this.form>) => this.noteApi.update(5, entered);

  constructor() {
    reload = () => this.page.reload();
  }
}

/**
 * The view needs no content, because the tests look at the address alone. The newest state
 * redirects to note 9 and so gives a navigation that is sent on before it ends.
 */
const feature: Feature = {
  states: {
    landlord: [
      { name: 'notes', parent: 'app.root', url: '/notes', abstract: true },
      { name: 'notes.edit', url: '/:id/edit', loadComponent: async () => NoteEditComponent },
      { name: 'notes.view', url: '/:id', component: class {} as never },
      { name: 'notes.newest', url: '/all/newest', redirectTo: { state: 'notes.view', params: { id: '9' } } },
    ],
  },
};
const note = documentOf({ id: 5, title: 'Keys', costs: ['7'] });

/**
 * The record is loaded from note in every case, and the second argument changes just the answer to
 * saving. By default that is note again, whose id 5 leads to '/notes/5'.
 */
async function open(url = '/notes/5/edit', answer: unknown = note) {
  const screen = await openScreen(url, { feature, answers: { 'GET /notes/5': note, 'PATCH /notes/5': answer } });
  const title = await screen.get(InputHarness.with({ label: 'Title' }));
  const path = () => screen.url;
  return { screen, title, path };
}

// A redirectUrl within the app wins over the link of the record. One that points to another site
// is passed over, and the user lands on '/notes/5' as if there were none.
it.each([
  ['to the record', '/notes/5/edit', '/notes/5'],
  ['back to where the user came from', '/notes/5/edit?redirectUrl=/notes/9', '/notes/9'],
  ['never elsewhere', '/notes/5/edit?redirectUrl=https://evil.test', '/notes/5'],
])('edits what it has loaded, says so and goes %s', async (_where, url, end) => {
  const { screen, title, path } = await open(url);
  expect(await title.value()).toBe('Keys');
  await title.setValue('Locks');
  await screen.click('Update');
  // The costs were not touched, so they are missing from the attributes: an edit sends what
  // differs from the loaded record.
  expect(screen.sent('PATCH /notes/5')).toEqual([{ data: { type: 'note', id: '5', attributes: { title: 'Locks' }, relationships: {} } }]);
  expect([path(), ...(await screen.notices())]).toEqual([end, expect.stringContaining('Changes have been saved')]);
});

it('asks before changes are lost, and stays when the answer is no', async () => {
  const { screen, title, path } = await open();
  const confirmLeave = vi.spyOn(TestBed.inject(ModalService), 'confirmLeave').mockResolvedValue(false);
  await title.setValue('Locks');
  await screen.click('Cancel');
  // After a no, the address and the text are as before, and the focus is back in the title, the
  // field that was active when the form last changed.
  expect([path(), await title.value(), document.activeElement?.closest('pickline-input')?.getAttribute('label')]).toEqual([
    ...['/notes/5/edit', 'Locks', 'Title'],
  ]);
  confirmLeave.mockResolvedValue(true);
  await screen.click('Cancel');
  expect(path()).toBe('/notes/5');
});

// The target redirects from '/notes/all/newest' to '/notes/9'. The question must not come up a
// second time for that further step.
it('asks once on a way that leads on to another page', async () => {
  const { screen, title, path } = await open();
  const confirmLeave = vi.spyOn(TestBed.inject(ModalService), 'confirmLeave').mockResolvedValue(true);
  await title.setValue('Locks');
  await screen.goTo('/notes/all/newest');
  expect([path(), confirmLeave.mock.calls.length]).toEqual(['/notes/9', 1]);
});

it('shows what others have changed meanwhile, and keeps what is entered, also once the record is deleted', async () => {
  // The host reads this through a function at each request, so assigning another value changes
  // what the next reload gets.
  let stored: unknown = note;
  const answers = { 'GET /notes/5': () => stored, 'PATCH /notes/5': refusal(404, { message: 'Gone' }) };
  const screen = await openScreen('/notes/5/edit', { feature, answers });
  const values = async () => Promise.all((await screen.all(InputHarness)).map((field) => field.value()));
  const gone = ['Somebody has deleted this in the meantime. What you have entered is still here.'];
  await (await screen.get(InputHarness.with({ label: 'Title' }))).setValue('Locks');

  stored = documentOf({ id: 5, title: 'Doors', costs: ['7', '8'] });
  reload();
  // The title was edited and keeps 'Locks' although the host now says 'Doors'. The costs were not,
  // so they follow the host from one entry to two.
  expect(await values()).toEqual(['Locks', '7', '8']);
  await screen.click('Update');
  expect(screen.sent('PATCH /notes/5')).toMatchObject([{ data: { attributes: { title: 'Locks' } } }]);
  // The 404 is told inside the form, in place of a notice, and the input stays.
  expect([await screen.texts('error-message'), await screen.notices()]).toEqual([gone, []]);

  // Now loading fails too. Since the record had been loaded before, the page keeps the form with
  // its values and shows the same message there.
  stored = refusal(404);
  reload();
  expect([await values(), await screen.texts('error-message'), await screen.notices()]).toEqual([['Locks', '7', '8'], gone, []]);
});

it('copies, adds and removes entries within their limits, and shows refusals at the right one', async () => {
  // The key counts from zero, so 'costs.1' is the second cost, the one that Copy is about to make.
  const { screen } = await open('/notes/5/edit', refusal(422, { errors: { 'costs.1': ['Too much'] } }));
  const costs = async () => Promise.all((await screen.all(InputHarness.with({ label: 'Cost' }))).map((field) => field.value()));
  await screen.click('Copy');
  expect(await costs()).toEqual(['7', '7']);
  await screen.click('Update');
  const errors = (await screen.all(InputHarness.with({ label: 'Cost' }))).map((field) => field.errorText());
  expect(await Promise.all(errors)).toEqual([undefined, 'Too much']);
  await screen.click('Add cost');
  // Copy and Add have brought the list from one entry to three, which is the most it takes, so the
  // button to add is gone.
  expect(await screen.texts('[data-test=add-entry]')).toEqual([]);
  // The last one stays.
  for (let press = 0; press < 3; press++) await screen.click('Remove');
  // Three presses on three entries still leave one, because least is 1. The one left is the empty
  // entry added last, so both sevens were removed.
  expect(await costs()).toEqual(['']);
});
