/*
 * Asks where a category is to be moved, what replaces a removed one, or which accounts it is
 * associated with. The method in the modal data picks the texts and decides which choices are
 * built. Each choice brings its own form, which joins one common group, and is drawn by its own
 * select component. Submitting only collects the mappings, and the modal closes with them so that
 * the opener can carry on.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { TransactionAccountType } from '@app/features/accounting/transaction/api/transaction-account';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import {
  type SystemCategory,
  SystemCategoryMapMethod,
  type SystemCategoryMapping,
  type SystemCategoryParams,
  SystemCategoryTab,
} from '../api/system-category';
import { SystemCategoryChoice } from './system-category-choice';
import { SystemCategorySelectComponent } from './system-category-select.component';

/**
 * What the opener hands over: the category concerned, what is to happen to it, and the tree it
 * stands in. Associate ignores the tree, since it looks for accounts.
 */
export interface MappedCategory {
  category: SystemCategory;
  method: SystemCategoryMapMethod;
  params: SystemCategoryParams;
}

/**
 * Being a Record over the enum, this stops compiling when a method is added without its texts.
 */
const texts: Record<SystemCategoryMapMethod, { title: string; text: string }> = {
  [SystemCategoryMapMethod.Move]: {
    title: $localize`Move the category`,
    text: $localize`You are trying to move the system category. That is serious.`,
  },
  [SystemCategoryMapMethod.Remove]: {
    title: $localize`Remove the category`,
    text: $localize`You are trying to delete the system category. That is serious. You need to map it and let the system know which category will replace it as some users are already are using it.`,
  },
  [SystemCategoryMapMethod.Associate]: {
    title: $localize`Associate the category`,
    text: $localize`Invoices for requests of this category will propose these accounts.`,
  },
};

/**
 * Ordered from the top of the tree downwards. choicesFor cuts from the front, so the order must
 * match the depth of the selects.
 */
const levels = [$localize`Category`, $localize`Sub-category`, $localize`Issue`, $localize`Sub-issue`];
const { Associate, Move } = SystemCategoryMapMethod;

/** Chooses where a category goes, what replaces it, or what it leads to. */
@Component({
  selector: 'system-category-map-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, SystemCategorySelectComponent],
  template: `
    <form modal size="md" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>{{ texts.title }}</modal-title>
      <modal-body>
        <p>{{ texts.text }}</p>
        <p>
          <b>{{ category.name }}</b>&ngsp;<i aria-hidden="true" class="ri-arrow-down-line"></i>
        </p>
        @for (choice of choices; track $index) {
          <system-category-select [choice]="choice" />
        }
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Map it</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class SystemCategoryMapModalComponent extends ModalBase<MappedCategory, SystemCategoryMapping[]> {
  protected readonly category = this.modalRef.data.category;
  protected readonly texts = texts[this.modalRef.data.method];
  /**
   * Has to stand above form, which is built from these choices, as fields are initialized in the
   * order they are written.
   */
  protected readonly choices = this.choicesFor(this.modalRef.data);
  /**
   * The controls are named choice_0, choice_1 and so on. Because the group holds the very forms of
   * the choices, an invalid choice makes the whole modal form invalid.
   */
  protected readonly form = new FormGroup(Object.fromEntries(this.choices.map(({ form }, index) => [`choice_${index}`, form])));

  /** Nothing is sent yet: two questions follow. */
  protected readonly save = async () => this.choices.map(({ mapping }) => mapping);

  /**
   * Associate gives two choices, the other methods one. The result of save has the same length and
   * order, so whoever reads it can tell the mappings apart by position.
   */
  private choicesFor({ category: { id: except }, method: action, params }: MappedCategory): SystemCategoryChoice[] {
    if (action === Associate) {
      // An account is picked from a transaction tree of two levels. With least at 1, both labels
      // are offered but the count asked for is lower than their number.
      const accounts = (type: TransactionAccountType, label: string) =>
        new SystemCategoryChoice({
          action,
          labels: [label, levels[1]!],
          least: 1,
          params: { tab: SystemCategoryTab.Transaction, type },
        });
      // Expense comes first and income second, and the mappings are returned in that order too.
      return [
        accounts(TransactionAccountType.Expense, $localize`Expense account`),
        accounts(TransactionAccountType.Income, $localize`Income account`),
      ];
    }
    // Transaction trees are two levels deep, all others four. Moving takes one level off: an
    // account then gets 1 label and a maintenance category 3, while removing leaves 2 and 4.
    const isAccount = params.tab === SystemCategoryTab.Transaction;
    // What is moved stands below what is chosen.
    const labels = levels.slice(0, (isAccount ? 2 : 4) - (action === Move ? 1 : 0));
    // The minimum may not exceed the number of selects. Moving an account has one label, so least
    // is 1; with 2, 3 or 4 labels it is 2. The category's own id goes along as except.
    return [new SystemCategoryChoice({ action, except, labels, least: Math.min(2, labels.length), params })];
  }
}
