import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { leaveHook } from '@app/core/guards/guard-hook';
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
import { WizardLeaveGuard } from '../../wizard/wizard-leave.guard';
import { KsWizardStepDirective, WizardLayoutComponent } from './wizard-layout.component';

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

  protected readonly wizard = new Wizard({
    categories: { rent: 'Rent', fees: 'Fees' },
    steps: [
      { id: 'rent', category: 'rent', title: 'How much?', control: this.rent, save: () => this.api.post('/rent', {}) },
      { id: 'isSplit', category: 'rent', title: () => `Split ${this.rent.value}?`, control: this.isSplit, isChoice: true },
      { id: 'shares', category: 'rent', title: 'Who pays what?', control: this.shares, when: () => !!this.isSplit.value },
      { id: 'hasFee', category: 'fees', title: 'A fee?', control: this.hasFee, isChoice: true },
    ],
    storageKey: 'lease',
    send: (answers) => this.api.post('/leases', answers),
    sent: () => this.router.navigateByUrl('/leases'),
  });
}

const feature: Feature = {
  states: {
    landlord: [
      {
        name: 'lease',
        parent: 'app.root',
        url: '/wizard',
        loadComponent: async () => LeaseWizardComponent,
        onExit: leaveHook(WizardLeaveGuard),
      },
    ],
  },
};

async function openWizard(answers = {}) {
  const screen = await openScreen('/wizard', { feature, answers: { 'POST /rent': {}, 'POST /leases': {}, ...answers } });
  return {
    screen,
    titles: () => screen.texts('ks-wizard-step [data-test=title]'),
    enter: async (label: string, value: string) => (await screen.get(InputHarness.with({ label }))).setValue(value),
    answer: async (name: string, answer: string) => (await screen.get(ChoiceGroupHarness.with({ selector: `#${name} *` }))).choose(answer),
  };
}

it('asks only for what the answers need, and forgets what came after a changed one', async () => {
  const { screen, titles, enter, answer } = await openWizard();
  await screen.click('Next');
  expect(await titles()).toEqual(['How much?']);

  await enter('Rent', '900');
  await screen.click('Next');
  await answer('isSplit', 'Yes');
  expect(await titles()).toEqual(['How much?', 'Split 900?', 'Who pays what?']);
  await enter('Rent', '950');
  await enter('Share', '400');
  expect((await titles())[1]).toBe('Split 950?');
  await screen.click('Continue');
  expect(await titles()).toEqual(['A fee?']);

  await screen.click('Rent');
  await answer('isSplit', 'No');
  expect(await titles()).toEqual(['A fee?']);
  await answer('hasFee', 'No');
  expect(screen.sent('POST /leases')).toEqual([{ rent: '950', isSplit: false, hasFee: false }]);
  // Once for each of its values.
  expect(screen.sent('POST /rent')).toHaveLength(2);
  expect(screen.url).toBe('/leases');
});

it('stays at its last step when sending fails, asks before it is left, and can be finished then', async () => {
  let isDown = true;
  const { screen, titles, enter, answer } = await openWizard({
    'POST /leases': () => (isDown ? refusal(422, { message: 'Not now' }) : {}),
  });
  await enter('Rent', '900');
  await screen.click('Next');
  await answer('isSplit', 'No');
  await answer('hasFee', 'Yes');
  expect(await titles()).toEqual(['A fee?']);

  // The screen waits for the way out to be open, or closed.
  document.querySelector<HTMLElement>('[data-test=close-wizard]')!.click();
  await vi.waitFor(() => document.querySelector<HTMLElement>('modal-confirm [data-test=cancel]')!.click());
  expect(await titles()).toEqual(['A fee?']);
  expect(screen.url).toBe('/wizard');

  isDown = false;
  await screen.click('Finish');
  expect(screen.url).toBe('/leases');
});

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
  await screen.click('Skip');
  expect(await titles()).toEqual(['A fee?']);
  await screen.click('Back');
  await screen.click('Back');
  expect(await titles()).toEqual(['How much?', 'Split 900?']);
  await screen.click('Next');
  await screen.click('Skip');
  await screen.click('Skip');
  expect(screen.sent('POST /leases')).toEqual([{ rent: '900', isSplit: true }]);
});

it('goes on after a reload where the user was', async () => {
  const key = 'wizard:1:lease';
  sessionStorage.setItem(key, JSON.stringify({ passed: [['rent', 'completed']], answers: { rent: '700' } }));
  const { screen, titles, answer } = await openWizard();
  expect(await titles()).toEqual(['How much?', 'Split 700?']);
  await answer('isSplit', 'No');
  await answer('hasFee', 'No');
  expect([screen.url, sessionStorage.getItem(key)]).toEqual(['/leases', null]);
});
