/*
 * Shows the controls of one notification subject and saves a change as soon as it is made. What is
 * shown comes from the store's preferences, and a control appears where the record has that part.
 * A save sends just the changed part under the subject's name; the store takes the answer, and the
 * row follows it. Switches hand their save function to a directive, while the frequency has a form
 * control that an effect keeps in step with the record.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, effect, inject, input, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { SaveAtOnceDirective } from '@app/ui/forms/controls/save-at-once.directive';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { type NotificationAction, notificationActions } from '../api/notification-preferences';
import { notificationActionTypeI18n } from './notification-labels';
import { type NotificationGroup, NotificationStore } from './notification-store';

/** How, and how often, the user is told of one subject. Each change is saved at once. */
@Component({
  selector: 'notification-row',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineSelectComponent, PicklineSwitchComponent, ReactiveFormsModule, SaveAtOnceDirective],
  template: `
    <ng-content />
    @if (record()?.frequency !== undefined && options().length) {
      <pickline-select
        i18n-placeholder
        placeholder="Select frequency"
        [filter]="false"
        [formControl]="frequency"
        [options]="options()"
        [select]="isMultiple() ? 'multiple' : 'single'"
      />
    }
    @if (record()?.actions; as actions) {
      @for (action of actionTypes; track action) {
        <pickline-switch
          [attr.data-test]="subject().name + '-' + action"
          [isLocked]="isLocked()"
          [isOn]="!isLocked() && actions[action]"
          [saveAtOnce]="saveAction[action]"
          [style.grid-column]="$index + 3"
          ><span class="visually-hidden">{{ subject().title }}: {{ labels[action] }}</span></pickline-switch
        >
      }
    }
    @if (record()?.is_unsubscribed !== undefined) {
      <pickline-switch
        class="unsubscribe"
        data-test="group_subscription_toggle"
        i18n
        [isLocked]="isLocked()"
        [isOn]="!isLocked() && !!record()?.is_unsubscribed"
        [saveAtOnce]="unsubscribe"
        >Unsubscribe from receiving text messages</pickline-switch
      >
    }
  `,
  styleUrl: './notification-row.component.css',
})
export class NotificationRowComponent {
  readonly subject = input.required<NotificationGroup['subjects'][number]>();
  /**
   * The transform lets the bare attribute count as true, without a binding.
   */
  readonly isMultiple = input(false, { transform: booleanAttribute });
  /**
   * When true, switches show as off whatever is stored, and the frequency is emptied and disabled.
   */
  readonly isLocked = input(false);

  private readonly store = inject(NotificationStore);
  protected readonly actionTypes = notificationActions;
  protected readonly labels = notificationActionTypeI18n;
  /**
   * Undefined until the preferences are loaded, or when they have nothing for the subject; the row
   * then shows just its projected content.
   */
  protected readonly record = computed(() => this.store.preferences()?.[this.subject().name]);
  protected readonly options = computed(() => transMapper<string | number>(this.subject().frequencies ?? {}));
  protected readonly frequency = new FormControl<string | number[] | null>(null);

  /**
   * Built once, so the template binds the same function each time. Turning on email sends actions
   * with email true under the subject's name; the other actions are not mentioned.
   */
  protected readonly saveAction = Object.fromEntries(
    notificationActions.map((action) => [action, (isOn: boolean) => this.save({ actions: { [action]: isOn } })]),
  ) as Record<NotificationAction, (isOn: boolean) => Promise<unknown>>;
  protected readonly unsubscribe = (is_unsubscribed: boolean): Promise<unknown> => this.save({ is_unsubscribed });

  constructor() {
    effect(() => {
      const { actions, frequency } = this.record() ?? {};
      // A frequency has no meaning while no action is on: email, sms and push all false give true
      // here, and one of them true gives false. A record without actions stays enabled unless
      // locked.
      const isOff = this.isLocked() || (!!actions && !Object.values(actions).includes(true));
      // Keeps signals that may be read while the control changes from becoming triggers of this
      // effect.
      untracked(() => this.show(this.isLocked() ? null : (frequency ?? null), isOff));
    });
    this.frequency.valueChanges.pipe(takeUntilDestroyed()).subscribe((frequency) => {
      void this.save({ frequency }).catch((error: unknown) => {
        ignoreFailedRequest(error);
        // A failed save leaves the record as it was, so the effect has no reason to run and the
        // earlier choice has to be put back here.
        this.show(this.record()?.frequency ?? null, false);
      });
    });
  }

  private show(frequency: string | number[] | null, isOff: boolean): void {
    // Silent, since an event would reach the subscription in the constructor and save what was
    // just read.
    this.frequency.setValue(frequency, { emitEvent: false });
    if (isOff) this.frequency.disable({ emitEvent: false });
    else this.frequency.enable({ emitEvent: false });
  }

  private save(changes: object): Promise<unknown> {
    return this.store.save({ [this.subject().name]: changes });
  }
}
