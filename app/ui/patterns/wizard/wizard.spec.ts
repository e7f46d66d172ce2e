/*
 * Drives two small wizards through their routes, with played replies in place of a server. One
 * builds its `Wizard` at once and keeps its progress under a storage key; the other loads a draft
 * through `WizardPage` and saves by step. The tests act through labels, button texts and step ids,
 * then check the titles on screen, the requests sent, the address or the focus. Replies given as
 * functions are asked per request, so changing a local variable changes what comes next.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { ApiService } from '@app/core/http/api.service';
import type { Feature } from '@app/core/portals/feature';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { refusal } from '@app/core/testing/played-host';
import { PicklineInputComponent } from '../../forms/controls/pickline-input.component';
import { InputHarness } from '../../forms/controls/testing/input.harness';
import { ChoiceGroupHarness } from '../../forms/choices/testing/choice-group.harness';
import { ValidationFieldDirective } from '../../forms/validation/validation-field.directive';
import { openScreen } from '../../testing/open-screen';
import { Wizard } from '../../wizard/wizard';
import { KsWizardStepDirective, WizardLayoutComponent } from './wizard-layout.component';
import { WizardPage } from './wizard-page';

/**
 * Covers two categories, a step that depends on an answer and a step that saves on its own. Only
 * `rent` and `shares` need a template here: the other two are choices, which the tests answer
 * without one.
 */
@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [KsWizardStepDirective, PicklineInputComponent, ReactiveFormsModule, ValidationFieldDirective, WizardLayoutComponent],
  template: `
    <ks-wizard-layout exitLink="/leases" [wizard]="wizard">
      <button slot="about" type="button" (click)="wizard.skipActiveCategory()">Skip</button>
      <ng-template ksWizardStep="rent">
        <pickline-input label="Rent" name="rent" validationField [formControl]="rent" />
      </ng-template>
      <ng-template ksWizardStep="shares">
        <div [formGroup]="shares"><pickline-input formControlName="first" label="Share" validationField /></div>
      </ng-template>
    </ks-wizard-layout>
  `,
})
class LeaseWizardComponent {
  private readonly api = inject(ApiService);
  private readonly router = inject(HybridRouter);

  protected readonly rent = new FormControl('', Validators.required);
  private readonly isSplit = new FormControl<boolean | null>(null);
  protected readonly shares = new FormGroup({ first: new FormControl('', Validators.required) });
  private readonly hasFee = new FormControl<boolean | null>(null);

  /**
   * The second title is a function because it names the rent, and so has to follow later changes
   * to it.
   */
  protected readonly wizard = new Wizard({
    categories: { rent: 'Rent', fees: 'Fees' },
    steps: [
      { id: 'rent', category: 'rent', title: 'How much?', control: this.rent, save: () => this.api.post('/rent', {}) },
      { id: 'isSplit', category: 'rent', title: () => `Split ${this.rent.value}?`, control: this.isSplit, isChoice: true },
      { id: 'shares', category: 'rent', title: 'Who pays what?', control: this.shares, when: () => !!this.isSplit.value },
      { id: 'hasFee', category: 'fees', title: 'A fee?', control: this.hasFee, isChoice: true },
    ],
    storageKey: 'lease',
    // The answers are keyed by step id, which is what the expected request bodies below rely on.
    send: (answers) => this.api.post('/leases', answers),
    sent: () => this.router.navigateByUrl('/leases'),
  });
}

/** Goes on with what an earlier visit has stored, step by step. */
@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [KsWizardStepDirective, PicklineInputComponent, ReactiveFormsModule, WizardLayoutComponent],
  template: `
    <ks-wizard-layout exitLink="/leases" [wizard]="page">
      <ng-template ksWizardStep="rent"><pickline-input label="Rent" [formControl]="rent" /></ng-template>
      <ng-template ksWizardStep="fee"><pickline-input label="Fee" [formControl]="fee" /></ng-template>
    </ks-wizard-layout>
  `,
})
class DraftWizardComponent {
  private readonly api = inject(ApiService);
  protected readonly rent = new FormControl<number | null>(null);
  /** Tells what was typed when it is left. */
  protected readonly fee = new FormControl<number | null>(null, { updateOn: 'blur' });

  /**
   * `rent` decides where the user begins: null leaves the first step open, 900 marks it as
   * completed and the wizard goes on at the fee.
   */
  protected readonly page = new WizardPage<{ rent: number | null }>({
    param: null,
    load: () => this.api.get('/draft'),
    // The control gets its value before the wizard is built, so what was loaded does not count as
    // a change by the user.
    begin: ({ rent }) => {
      this.rent.setValue(rent);
      return new Wizard({
        categories: { terms: 'Terms' },
        steps: [
          { id: 'rent', category: 'terms', title: 'Rent', control: this.rent, isCompleted: !!rent, save: () => this.api.post('/rent', {}) },
          { id: 'fee', category: 'terms', title: 'Fee', control: this.fee },
        ],
        savedBy: 'step',
        send: () => this.api.post('/leases', {}),
        sent: () => undefined,
      });
    },
  });
}

const feature: Feature = {
  states: {
    landlord: [
      { name: 'draft', parent: 'app.root', url: '/draft', loadComponent: async () => DraftWizardComponent },
      {
        name: 'lease',
        parent: 'app.root',
        url: '/wizard',
        loadComponent: async () => LeaseWizardComponent,
      },
    ],
  },
};

/**
 * Both requests succeed unless a test says otherwise: its own answers are spread last and replace
 * the defaults.
 */
async function openWizard(answers = {}) {
  const screen = await openScreen('/wizard', { feature, answers: { 'POST /rent': {}, 'POST /leases': {}, ...answers } });
  return {
    screen,
    // Titles stand for the steps on screen, in their order, so one comparison checks both which
    // steps are visible and what they are called.
    titles: () => screen.texts('ks-wizard-step [data-test=title]'),
    enter: async (label: string, value: string) => (await screen.get(InputHarness.with({ label }))).setValue(value),
    // A step's id is also the id of its element, which tells apart choices that offer the same Yes
    // and No.
    answer: async (name: string, answer: string) => (await screen.get(ChoiceGroupHarness.with({ selector: `#${name} *` }))).choose(answer),
  };
}

it('asks only for what the answers need, and forgets what came after a changed one', async () => {
  const { screen, titles, enter, answer } = await openWizard();
  // The rent is required and still empty, so the wizard must not move on.
  await screen.click('Next');
  expect(await titles()).toEqual(['How much?']);

  await enter('Rent', '900');
  await screen.click('Next');
  await answer('isSplit', 'Yes');
  expect(await titles()).toEqual(['How much?', 'Split 900?', 'Who pays what?']);
  // An earlier step is changed while later ones are already open. They stay, and the second title
  // turns from 900 to 950.
  await enter('Rent', '950');
  await enter('Share', '400');
  expect((await titles())[1]).toBe('Split 950?');
  // Ends the category, and the steps of the next one replace those of `rent`.
  await screen.click('Continue');
  expect(await titles()).toEqual(['A fee?']);

  await screen.click('Rent');
  // The changed choice removes the shares step and leads straight back to the fees, with no button
  // pressed.
  await answer('isSplit', 'No');
  expect(await titles()).toEqual(['A fee?']);
  await answer('hasFee', 'No');
  // The 400 typed as a share is missing, because its step no longer applies. The two false values
  // are there: a no is an answer, not a gap.
  expect(screen.sent('POST /leases')).toEqual([{ rent: '950', isSplit: false, hasFee: false }]);
  // Once for each of its values.
  expect(screen.sent('POST /rent')).toHaveLength(2);
  expect(screen.url).toBe('/leases');
});

it('stays at its last step when sending fails, asks before it is left, and can be finished then', async () => {
  // Read by the reply at each request, so the same screen can meet a refusal first and a success
  // later.
  let isDown = true;
  const { screen, titles, enter, answer } = await openWizard({
    'POST /leases': () => (isDown ? refusal(422, { message: 'Not now' }) : {}),
  });
  await enter('Rent', '900');
  await screen.click('Next');
  await answer('isSplit', 'No');
  // Answering the last choice submits by itself. The refusal leaves the user on that step with the
  // answer kept.
  await answer('hasFee', 'Yes');
  expect(await titles()).toEqual(['A fee?']);

  // The screen waits for the way out to be open, or closed.
  document.querySelector<HTMLElement>('[data-test=close-wizard]')!.click();
  // Until the dialog is there the query gives null and the click throws, which makes `waitFor` try
  // again. Cancelling has to keep both the step and the address.
  await vi.waitFor(() => document.querySelector<HTMLElement>('modal-confirm [data-test=cancel]')!.click());
  expect(await titles()).toEqual(['A fee?']);
  expect(screen.url).toBe('/wizard');

  isDown = false;
  await screen.click('Finish');
  expect(screen.url).toBe('/leases');
});

// Neither cancel nor confirm is clicked, so reaching `/leases` shows that no question stood in the
// way.
it('lets go whoever has answered nothing', async () => {
  const { screen } = await openWizard();
  document.querySelector<HTMLElement>('[data-test=close-wizard]')!.click();
  await screen.texts();
  expect(screen.url).toBe('/leases');
});

it('goes back step by step, and neither checks nor sends what is skipped', async () => {
  const { screen, titles, enter, answer } = await openWizard();
  await enter('Rent', '900');
  await screen.click('Next');
  await answer('isSplit', 'Yes');
  // The shares are required and empty here, yet skipping leaves the category without checking
  // them.
  await screen.click('Skip');
  expect(await titles()).toEqual(['A fee?']);
  // The first step back returns to the shares, the second to the choice before them, so the third
  // title is gone again.
  await screen.click('Back');
  await screen.click('Back');
  expect(await titles()).toEqual(['How much?', 'Split 900?']);
  // The choice still holds its yes, so the button leads on to the shares. Skipping there opens the
  // fees, and skipping those, the last category, sends.
  await screen.click('Next');
  await screen.click('Skip');
  await screen.click('Skip');
  // Neither `shares` nor `hasFee` appears: steps that were skipped are left out, not sent as null.
  expect(screen.sent('POST /leases')).toEqual([{ rent: '900', isSplit: true }]);
});

it('goes on after a reload where the user was', async () => {
  const key = 'wizard:1:lease';
  // Has to be stored before the screen opens, since the wizard takes up its progress when it
  // begins. It names the steps passed and the answers by step id; the key ends in the wizard's own
  // `storageKey`.
  sessionStorage.setItem(key, JSON.stringify({ passed: [['rent', 'completed']], answers: { rent: '700' } }));
  const { screen, titles, answer } = await openWizard();
  expect(await titles()).toEqual(['How much?', 'Split 700?']);
  await answer('isSplit', 'No');
  await answer('hasFee', 'No');
  // Once sent, the progress is removed, so the next visit starts afresh.
  expect([screen.url, sessionStorage.getItem(key)]).toEqual(['/leases', null]);
});

/** Whether the browser would ask before it reloads the page or closes the tab. */
const asksToUnload = () => !window.dispatchEvent(new Event('beforeunload', { cancelable: true }));

it('says that it could not be loaded, and goes on where the user stopped once it is', async () => {
  // The first load is refused with 500, and the retry reads whatever the variable holds by then.
  let draft: object = refusal(500, {});
  const screen = await openScreen('/draft', { feature, answers: { 'GET /draft': () => draft, 'POST /rent': {} } });
  // One match for both selectors together: the failure is shown, and no step beside it.
  expect(await screen.texts('failure-placeholder, ks-wizard-step')).toHaveLength(1);
  draft = { rent: 900 };
  await screen.click('Try again');
  expect(await screen.texts('ks-wizard-step [data-test=title]')).toEqual(['Rent', 'Fee']);
  // The loaded rent counts as completed and must not be saved a second time.
  expect(screen.sent('POST /rent')).toEqual([]);
  // There is one part: nobody has to know where they are.
  expect(await screen.texts('stepper')).toEqual([]);
});

it('leaves the keyboard in an earlier step while somebody writes there', async () => {
  const screen = await openScreen('/draft', { feature, answers: { 'GET /draft': { rent: 900 } } });
  await screen.texts();
  // The fee is the current step, and this field belongs to the one above it. Typing here remakes
  // the visible steps, which must not pull the focus down to the last one.
  const rent = document.querySelector<HTMLInputElement>('#rent input')!;
  rent.focus();
  rent.value = '1';
  rent.dispatchEvent(new Event('input', { bubbles: true }));
  await screen.texts();
  expect(document.activeElement).toBe(rent);
});

it('asks in the same way before a reload and before another page, as long as something would be lost', async () => {
  const screen = await openScreen('/draft', { feature, answers: { 'GET /draft': { rent: null }, 'POST /rent': {} } });
  // `dispatchEvent` returns false once a listener prevents the default, so the helper gives true
  // when the page would ask. Loading a null rent has changed nothing yet.
  expect(asksToUnload()).toBe(false);
  await (await screen.get(InputHarness.with({ label: 'Rent' }))).setValue('900');
  expect(asksToUnload()).toBe(true);
  await screen.click('Next');
  // It is stored.
  expect(asksToUnload()).toBe(false);

  // This control takes over its value only on blur. While the focus is in the field it still holds
  // null, yet the typed 50 must already count as something to lose, and asking must not move the
  // focus.
  const fee = document.querySelector<HTMLInputElement>('#fee input')!;
  fee.focus();
  fee.value = '50';
  fee.dispatchEvent(new Event('input', { bubbles: true }));
  expect([asksToUnload(), document.activeElement]).toEqual([true, fee]);
  document.querySelector<HTMLElement>('[data-test=close-wizard]')!.click();
  // Confirming, unlike cancelling, lets the navigation go ahead. The address changes some time
  // after the click, hence the second wait.
  await vi.waitFor(() => document.querySelector<HTMLElement>('modal-confirm [data-test=confirm]')!.click());
  await vi.waitFor(() => expect(screen.url).toBe('/leases'));
});
