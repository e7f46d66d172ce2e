/*
 * Shows a search box that is bound to the control "q" of a form group owned by the parent. What is
 * typed goes into that control through formControlName, so the parent reads the term from its own
 * group and there is no output to listen to. While "q" holds something, a clear button is drawn,
 * which empties the control and gives the focus back to the input. The submit event is stopped, so
 * Enter causes no page load.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';

/** Writes into the control "q". */
@Component({
  selector: 'messenger-search-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, ReactiveFormsModule],
  template: `
    <form aria-label="Messages" i18n-aria-label role="search" [formGroup]="parentFormGroup()" (submit)="$event.preventDefault()">
      <i class="ri-search-line" i18n-title title="Search"></i>
      <input
        #field
        autocomplete="off"
        data-test="search"
        enterkeyhint="search"
        formControlName="q"
        i18n-title
        title="search"
        type="search"
        [attr.aria-label]="searchPlaceholder()"
        [placeholder]="searchPlaceholder()"
      />
      @if (parentFormGroup().value.q) {
        <button
          btn-icon
          color="master"
          data-test="clear-search"
          icon="ri-close-line"
          i18n-title
          size="sm"
          title="Clear"
          transparent
          type="button"
          (click)="clear(); field.focus()"
        ></button>
      }
    </form>
  `,
  styles: `
    form {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      height: var(--control);
      padding: 0 4px 0 var(--space-3);
      border: 1px solid var(--faint);
      border-radius: var(--radius);
      background: var(--surface);
      color: var(--muted);

      &:focus-within {
        border-color: var(--focus);
        box-shadow: var(--focus-ring);
      }
    }

    i {
      font-size: 18px;
    }

    input {
      flex: 1;
      min-width: 0;
      height: 100%;
      border: 0;
      outline: 0;
      background: none;
      color: var(--ink);
      font: inherit;

      /* Phones that zoom into smaller texts. */
      @supports (-webkit-touch-callout: none) {
        font-size: 16px;
      }

      &::-webkit-search-cancel-button {
        display: none;
      }
    }
  `,
})
export class MessengerSearchFieldComponent {
  /**
   * Has to contain a control named "q", because formControlName looks it up in this group.
   */
  readonly parentFormGroup = input.required<FormGroup>();
  readonly searchPlaceholder = input($localize`Search`);

  protected clear(): void {
    // Patches "q" alone, so other controls of the group keep their values. Listeners of
    // valueChanges hear of it as they do of typing, and must cope with null as well as with text.
    this.parentFormGroup().patchValue({ q: null });
  }
}
