/*
 * Loads the list of questions and lets the user add, remove and reorder them. The page's record
 * feeds a local list, which changes made here update and a newly loaded record replaces. Adding
 * and removing touch that list once the request has succeeded, while a new order shows at once and
 * goes to InTurn as ids. Dragging and the arrow keys both end in the same move. When an order is
 * refused, the last kept one is put back and the list is loaded again.
 */
import { CdkDrag, type CdkDragDrop, CdkDropList, moveItemInArray } from '@angular/cdk/drag-drop';
import { ChangeDetectionStrategy, Component, Injector, afterNextRender, computed, inject, linkedSignal } from '@angular/core';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { withoutNotice } from '@app/core/http/request-context';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { ActionRule } from '@app/features/payments/api/action-rule';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { ActionRuleDirective } from '@app/ui/permissions/action-rule.directive';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { type ApplicationQuestion, QUESTIONS_MAX_AMOUNT } from '../../api/application-question';
import { ApplicationQuestionApi } from '../../api/application-question.api';
import { editRight } from '../application-settings-section';
import { InTurn } from '../in-turn';
import { ApplicationQuestionActionService } from './application-question-action.service';
import { ApplicationSettingsQuestionComponent } from './application-settings-question.component';

/** The landlord's own questions, in the order in which applicants are asked. */
@Component({
  selector: 'application-settings-questions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionRuleDirective,
    ApplicationSettingsQuestionComponent,
    CdkDrag,
    CdkDropList,
    LinkAddDirective,
    PanelMainPlaceholderComponent,
    PanelPieceDirective,
    RecordFailureComponent,
  ],
  template: `
    <panel-main-header><panel-main-title i18n>Background questions</panel-main-title></panel-main-header>
    @if (questions(); as questions) {
      <div cdkDropList (cdkDropListDropped)="drop($event)">
        @for (question of questions; track question.id) {
          <application-settings-question
            cdkDrag
            cdkDragLockAxis="y"
            [cdkDragDisabled]="!mayEdit()"
            [question]="question"
            (move)="step(question, $event)"
            (remove)="remove($event)"
          />
        }
      </div>
      <footer>
        <button *actionRule="rule(); i18n: texts" data-test="add-question" i18n link-add type="button" (click)="add()">
          Add a question
        </button>
      </footer>
    } @else if (page.hasFailed()) {
      <record-failure [page]="page" />
    } @else {
      <panel-main-placeholder isLoading />
    }
  `,
  styles: `
    panel-main-title {
      font-size: var(--text-md);
    }

    application-settings-question,
    footer {
      border-top: 1px solid var(--line);
    }

    footer {
      padding: var(--space-4);
    }

    .cdk-drag-preview {
      border: 0;
      border-radius: var(--radius);
      box-shadow: var(--shadow-2);
    }

    .cdk-drag-placeholder {
      opacity: 0.3;
    }

    .cdk-drop-list-dragging application-settings-question:not(.cdk-drag-placeholder) {
      transition: transform 0.2s;
    }
  `,
})
export class ApplicationSettingsQuestionsComponent {
  private readonly applicationQuestionActionService = inject(ApplicationQuestionActionService);
  private readonly applicationQuestionApi = inject(ApplicationQuestionApi);
  private readonly injector = inject(Injector);
  protected readonly mayEdit = permissionSignal(editRight);

  protected readonly page = new RecordPage<ApplicationQuestion[]>({
    id: () => 'own',
    load: () => this.applicationQuestionApi.getList(withoutNotice()),
  });
  /** As the host has told them, with what was changed here since. */
  protected readonly questions = linkedSignal(() => this.page.record());

  /**
   * The keys are the ones that the rule below names in its checks.
   */
  protected readonly texts = {
    right: PERMISSION_TOOLTIP,
    limit: $localize`There can be ${QUESTIONS_MAX_AMOUNT} questions at most. Remove one to add another.`,
  };
  /**
   * Until the list has loaded its length counts as 0, which passes the check of the limit.
   */
  protected readonly rule = computed(() =>
    ActionRule.chain(
      ActionRule.check(this.mayEdit(), 'right'),
      ActionRule.check((this.questions()?.length ?? 0) < QUESTIONS_MAX_AMOUNT, 'limit'),
    ),
  );

  /**
   * InTurn compares by identity and each move makes a new array of ids, so a row moved away and
   * back during a request is still sent. What it puts back is the last order that was kept: if a
   * second move is made while the first one's request fails, both are undone.
   */
  private readonly order = new InTurn<readonly string[]>(
    (ids) => this.applicationQuestionApi.updatePositions(ids),
    (before) => {
      // A row that changes its place loses the focus.
      const focused = document.activeElement as HTMLElement | null;
      // The injector is handed over because this callback runs outside an injection context, where
      // afterNextRender can't find one itself.
      afterNextRender(() => focused?.focus(), { injector: this.injector });
      // Sorts by the place in the kept order: with before as [a, b, c], a shown [b, c, a] becomes
      // [a, b, c]. An id that isn't in it has the place -1 and so comes first. The copy leaves the
      // array in the signal unchanged, and a list that hasn't loaded stays undefined.
      this.questions.update((all) => all && [...all].sort((one, other) => before.indexOf(one.id) - before.indexOf(other.id)));
      // A colleague may have added or removed one.
      this.page.reload();
    },
  );

  protected drop({ currentIndex, previousIndex }: CdkDragDrop<unknown>): void {
    this.move(previousIndex, currentIndex);
  }

  /** Keys may come faster than rows are drawn in their new places. */
  protected step({ id }: ApplicationQuestion, step: number): void {
    // The place is looked up in the current list: two quick presses of the down arrow on the first
    // row go from 0 to 1 and then from 1 to 2, even if nothing was drawn in between.
    const from = this.questions()!.findIndex((question) => question.id === id);
    this.move(from, from + step);
  }

  private move(from: number, to: number): void {
    const questions = [...(this.questions() ?? [])];
    // Past either end there is no question: the first row moved up asks for -1, the last of five
    // moved down asks for 5. Nothing is changed or sent then.
    if (from === to || !questions[to]) return;
    // Taken before moveItemInArray, which changes the array itself.
    const before = questions.map(({ id }) => id);
    moveItemInArray(questions, from, to);
    this.questions.set(questions);
    void this.order.keep(
      questions.map(({ id }) => id),
      before,
    );
  }

  protected async add(): Promise<void> {
    const added = await this.applicationQuestionActionService.create();
    // Undefined after a cancel, which leaves the list as it is.
    if (added) this.questions.update((questions = []) => [...questions, added]);
  }

  protected async remove(id: string): Promise<void> {
    try {
      await this.applicationQuestionApi.delete(id);
      // Reached only once the delete has succeeded, so a failed one leaves the row in place.
      // Compared as numbers, '12' and 12 are the same id.
      this.questions.update((questions) => questions?.filter((question) => Number(question.id) !== Number(id)));
    } catch (error) {
      ignoreFailedRequest(error);
    }
  }
}
