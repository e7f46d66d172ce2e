/*
 * Draws one question as a row with a drag handle, a switch and a menu. It saves the switch itself
 * and leaves moving and deleting to the parent through outputs. A local copy of the question feeds
 * the texts, so an edit shows at once without a change to the parent's list. The switch follows
 * the input through an effect, and only a change by the user goes on to InTurn and the api.
 */
import { CdkDragHandle } from '@angular/cdk/drag-drop';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { type ApplicationQuestion, getAnswerTypeLabel } from '../../api/application-question';
import { ApplicationQuestionApi } from '../../api/application-question.api';
import { editRight } from '../application-settings-section';
import { InTurn } from '../in-turn';
import { ApplicationQuestionActionService } from './application-question-action.service';

/**
 * A step is added to the row's index, so up is minus one. Other keys give undefined and are left
 * alone.
 */
const STEPS: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 };

/** A question of the landlord's own. Whatever is changed is kept at once. */
@Component({
  selector: 'application-settings-question',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BtnIconDirective, CdkDragHandle, MenuBtnIconDirective, PicklineFormsModule],
  host: { '[class.is-off]': '!isShown.value' },
  template: `
    @if (mayEdit()) {
      <button
        #handle
        btn-icon
        cdkDragHandle
        color="neutral"
        data-test="move"
        icon="ri-draggable"
        size="sm"
        transparent
        type="button"
        [aria-label]="moveLabel()"
        (keydown)="press($event)"
      ></button>
    }
    <div>
      <b data-test="question">{{ text() }}</b>
      <small data-test="answer-type">{{ answerType() }}</small>
    </div>
    <pickline-switch data-test="show" [formControl]="isShown">
      <span class="visually-hidden"><ng-container i18n>Show</ng-container>: {{ text() }}</span>
    </pickline-switch>
    <action-menu [actions]="actions"><menu-btn-icon size="sm" /></action-menu>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      padding: var(--space-3) var(--space-4);
      background: var(--surface);
    }

    :host(.is-off) b {
      color: var(--muted);
    }

    [cdkDragHandle] {
      cursor: move;
      touch-action: none;
    }

    pickline-switch {
      margin: 0;
    }

    div {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    b,
    small {
      display: block;
    }

    b {
      color: var(--ink);
      font-weight: 600;
    }

    small {
      color: var(--muted);
    }
  `,
})
export class ApplicationSettingsQuestionComponent {
  readonly question = input.required<ApplicationQuestion>();
  /** Its id, once the user is sure. */
  readonly remove = output<string>();
  /** By so many places, with the arrow keys. */
  readonly move = output<number>();

  private readonly applicationQuestionActionService = inject(ApplicationQuestionActionService);
  private readonly applicationQuestionApi = inject(ApplicationQuestionApi);
  private readonly injector = inject(Injector);
  /**
   * Undefined without the right to edit, as the handle isn't drawn then.
   */
  private readonly handle = viewChild('handle', { read: ElementRef<HTMLElement> });
  /**
   * Set by an edit, and replaced when the input gets another object. Reordering hands down the
   * same object, so an edit outlives a move.
   */
  private readonly shown = linkedSignal(() => this.question());

  protected readonly mayEdit = permissionSignal(editRight);
  protected readonly text = computed(() => this.shown().application_screening_question_text.question);
  protected readonly answerType = computed(() => getAnswerTypeLabel(this.shown()));
  protected readonly moveLabel = computed(() => $localize`${this.text()} Move it with the arrow keys.`);
  protected readonly isShown = new FormControl(true, { nonNullable: true });
  protected readonly actions: Action[] = [
    editAction({ right: editRight, run: () => this.edit() }),
    { ...deleteAction({ right: editRight, run: () => this.confirmRemove() }), label: $localize`Remove` },
  ];

  /**
   * The id is read when a request is sent. Putting the switch back without an event keeps the old
   * value from being sent as a new change.
   */
  private readonly showing = new InTurn<boolean>(
    (is_show) => this.applicationQuestionApi.update({ is_show }, this.question().id),
    (before) => this.isShown.setValue(before, { emitEvent: false }),
  );

  constructor() {
    effect(() => this.isShown.setValue(this.question().is_show, { emitEvent: false }));
    // Enabling and disabling a control emits its value unless told not to, and that would send the
    // switch although nobody touched it.
    effect(() => (this.mayEdit() ? this.isShown.enable({ emitEvent: false }) : this.isShown.disable({ emitEvent: false })));
    // With two values, the one before is the opposite. Off, on and off again during the first
    // request makes just that one request: when it ends, the wanted false equals the kept false.
    this.isShown.valueChanges.pipe(takeUntilDestroyed()).subscribe((isShown) => void this.showing.keep(isShown, !isShown));
  }

  protected press(event: KeyboardEvent): void {
    const step = STEPS[event.key];
    if (!step) return;
    // Keeps the arrow key from scrolling the page as well.
    event.preventDefault();
    // The parent reorders its list during this call, so the render awaited below already has the
    // row in its new place.
    this.move.emit(step);
    // A row that changes its place loses the focus.
    afterNextRender(() => this.handle()?.nativeElement.focus(), { injector: this.injector });
  }

  private async edit(): Promise<void> {
    // The copy and not the input goes to the modal, so a second edit starts from the result of the
    // first.
    const edited = await this.applicationQuestionActionService.edit(this.shown());
    if (edited) this.shown.set(edited);
  }

  private async confirmRemove(): Promise<void> {
    // Only the id goes up; the parent deletes the question and drops the row.
    if (await this.applicationQuestionActionService.confirmRemove()) this.remove.emit(this.question().id);
  }
}
