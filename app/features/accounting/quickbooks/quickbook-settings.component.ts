/*
 * Edits what is sent to QuickBooks Online, with one button that starts, updates or synchronises by
 * hand. The quickbook input fills the form through its frame; each change of the form then renews
 * isChanged, and from these step picks the label and the question. begin asks that question and
 * submits the frame. save holds the requests, whose order matters: settings, then the real time
 * switch, then the run itself.
 */
import {
  ChangeDetectionStrategy,
  Component,
  afterRenderEffect,
  computed,
  inject,
  input,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { TooltipWrapperComponent } from '@app/ui/display/tooltip/tooltip-wrapper.component';
import { ControlCheckboxGroupComponent } from '@app/ui/forms/choices/control-checkbox-group.component';
import { ControlCheckboxItemComponent } from '@app/ui/forms/choices/control-checkbox-item.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { askBeforeLeaving } from '@app/ui/patterns/form/leave-question';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { TransactionCategory } from '../transaction/api/transaction-terms';
import { type QuickbookConnection, type QuickbookType, quickbookTypes } from './api/quickbook';
import { QuickbookApi } from './api/quickbook.api';
import { QuickbookActionService, quickbookRight } from './quickbook-action.service';

/** What is sent, and when. The button saves it, and begins. */
@Component({
  selector: 'quickbook-settings',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    ControlCheckboxGroupComponent,
    ControlCheckboxItemComponent,
    ControlRadioPointComponent,
    DateFormatPipe,
    ExplanationMessageComponent,
    PicklineFormsModule,
    SettingsModule,
    TooltipWrapperComponent,
    ViewholderPipe,
  ],
  templateUrl: './quickbook-settings.component.html',
  styleUrl: './quickbook-settings.component.css',
})
export class QuickbookSettingsComponent {
  readonly quickbook = input.required<QuickbookConnection>();
  readonly hasSyncProblem = input(false);
  /** It has begun. */
  readonly startSync = output();

  private readonly actions = inject(QuickbookActionService);
  /**
   * Reading a required view child before the view exists throws. That is why it is read only in
   * after-render effects and in functions that run later.
   */
  private readonly frame = viewChild.required<FormFrameDirective<void>>(FormFrameDirective);
  private readonly mayEdit = permissionSignal(quickbookRight);
  private readonly quickbookApi = inject(QuickbookApi);

  protected readonly messages = { required: $localize`Please, select at least one transaction type` };
  protected readonly types = [
    { key: TransactionCategory.Expense, label: $localize`Expense` },
    { key: TransactionCategory.Liability, label: $localize`Liability` },
    { key: TransactionCategory.Income, label: $localize`Income` },
  ];
  /**
   * Validators.required also refuses an empty array, so at least one type has to be chosen.
   * end_sync_from has no validator and may stay null.
   */
  protected readonly form = new FormGroup({
    real_time: new FormControl(false, { nonNullable: true }),
    start_sync_from: new FormControl('', { nonNullable: true, validators: Validators.required }),
    end_sync_from: new FormControl<string | null>(null),
    transaction_types: new FormControl<QuickbookType[]>([], { nonNullable: true, validators: Validators.required }),
  });
  protected readonly value = controlValueSignal(this.form);
  /**
   * A copy of the frame's isChanged as a signal, for step to follow. It is only as fresh as the
   * last call of look.
   */
  private readonly isChanged = signal(false);

  /**
   * Why the button can't be used, or undefined when it can. A missing right comes first, since a
   * user without it couldn't synchronise even with the subscription in order.
   */
  protected readonly refusal = computed(() => {
    if (!this.mayEdit()) return PERMISSION_TOOLTIP;
    return this.hasSyncProblem()
      ? $localize`QuickBooks Online takes nothing at the moment. Please check your subscription there.`
      : undefined;
  });
  protected readonly step = computed(() => {
    const { last_sync_at, real_time_enabled } = this.quickbook();
    const { confirmManualSync, confirmUpdateSettings } = this.questions;
    // Before the first run there is nothing to update. The question is asked only for a manual
    // start; with real time chosen, ask is undefined and begin goes straight on.
    if (!last_sync_at) {
      return {
        test: 'start-synchronization-button',
        label: $localize`Start synchronization`,
        ask: this.value().real_time ? undefined : confirmManualSync,
      };
    }
    // Manual only if real time is off both in the form and on the server. Off in both and
    // unchanged gives "Sync manually"; off in both with another start date gives "Update". On in
    // both and unchanged gives "Update" as well, but with isWaiting true, as there is nothing to
    // save yet.
    const isManual = !this.value().real_time && !real_time_enabled;
    return this.isChanged() || !isManual
      ? { test: 'update', label: $localize`Update`, ask: confirmUpdateSettings, isWaiting: !this.isChanged() }
      : { test: 'sync-manually-button', label: $localize`Sync manually`, ask: confirmManualSync };
  });
  /**
   * Wrapped in arrow functions because step passes them on as bare values. The service's own
   * methods would lose their `this` that way, and with it the modal service.
   */
  private readonly questions = {
    confirmManualSync: () => this.actions.confirmManualSync(),
    confirmUpdateSettings: () => this.actions.confirmUpdateSettings(),
  };

  constructor() {
    // The form has its inputs by then.
    afterRenderEffect(() => {
      // The only signal this effect follows, so each new quickbook value fills the form again.
      const { real_time_enabled, settings } = this.quickbook();
      // All that is due this year, until somebody says otherwise.
      const usual = { start_sync_from: toDateTime().startOfYear().format(), end_sync_from: null, transaction_types: quickbookTypes };
      // Saved settings replace the usual ones as a whole, and are not merged with them. untracked
      // keeps signals read inside edit from running this effect again, which would overwrite what
      // the user is typing.
      untracked(() => this.frame().edit({ real_time: real_time_enabled, ...(settings ?? usual) }));
      // Comes after edit, so that isChanged is judged on the values just filled in.
      this.look();
    });
    afterRenderEffect(() => {
      // Read only to make the effect run at each change of the form. look tracks nothing, so
      // without this line the effect would run just once.
      this.value();
      this.look();
    });
    // Given as a function, so that the frame is asked at the moment of leaving and not now, when
    // it doesn't exist yet.
    askBeforeLeaving(() => this.frame().isChanged);
  }

  /**
   * Each request waits for the one before. If one fails, the rest are not sent, so no run begins
   * with settings that weren't saved.
   */
  protected readonly save = async (): Promise<void> => {
    const { real_time, end_sync_from, ...settings } = this.form.getRawValue();
    // Real time has no end: a date still standing in the field goes out as null.
    await this.quickbookApi.updateSettings({ ...settings, end_sync_from: real_time ? null : end_sync_from });
    // Sent only when the switch differs from the server's state. From off to on calls setRealTime,
    // from on to off deleteRealTime, and no change calls neither.
    if (real_time !== this.quickbook().real_time_enabled) {
      await (real_time ? this.quickbookApi.setRealTime() : this.quickbookApi.deleteRealTime());
    }
    await this.quickbookApi.sync(real_time);
  };

  /** What is wrong with the fields is said before anything is asked. */
  protected async begin(frame: FormFrameDirective<void>, ask?: () => Promise<boolean>): Promise<void> {
    // An invalid form skips the question and goes on to submit. With a valid one, a "no" ends it
    // here and nothing is sent; without an ask, it submits at once.
    if (this.form.valid && ask && !(await ask())) return;
    await frame.submit();
  }

  /**
   * Untracked, so that an effect calling this doesn't come to depend on the frame or on signals
   * behind isChanged.
   */
  private look(): void {
    this.isChanged.set(untracked(() => this.frame().isChanged));
  }
}
