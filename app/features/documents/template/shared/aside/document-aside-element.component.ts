/*
 * Shows the settings of one field as a small form and writes each valid change straight to the
 * shared editor state. An effect copies the incoming element into the form without emitting, so
 * that only edits made in the form reach the subscriptions. Most settings travel as a patch of the
 * active element; the assignee goes through the editor service instead, which may then ask for a
 * signature. Writes go to the active element of the state rather than to the input, so the two
 * must be the same field.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, output } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { UserService } from '@app/core/user/user.service';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SelectEntryDirective } from '@app/ui/forms/select/select-entry.directive';
import { type DocumentElement, DocumentElementKey } from '../../api/document-element';
import { DocumentEditorService, isSignedBySender } from '../editor/document-editor.service';
import { DocumentEditorState } from '../editor/document-editor.state';
import type { AssigneeKey } from '../elements/assignee-option';
import { DocumentElementConfig } from '../elements/document-element.config';
import { DocumentElementHelper } from '../elements/document-element.helper';
import { DocumentOptionService } from '../elements/document-option.service';

/** The settings of a field. Every change holds at once. */
@Component({
  selector: 'document-aside-element',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, PicklineFormsModule, SelectEntryDirective],
  templateUrl: './document-aside-element.component.html',
  styleUrl: './document-aside-element.component.css',
})
export class DocumentAsideElementComponent {
  readonly element = input.required<DocumentElement>();
  readonly remove = output();

  private readonly editorService = inject(DocumentEditorService);
  private readonly options = inject(DocumentOptionService);
  private readonly state = inject(DocumentEditorState);
  private readonly userService = inject(UserService);

  protected readonly form = new FormGroup({
    assignee: new FormControl<AssigneeKey | null>(null),
    group_number: new FormControl<number | null>(null),
    is_locked: new FormControl(false),
    limit: new FormControl<number | null>(null),
    placeholder: new FormControl<string | null>(null, Validators.maxLength(200)),
    prefilled_value: new FormControl(false),
  });

  /**
   * The filter keeps numbers alone, since the values of a numeric enum, for one, include its names
   * as well.
   */
  protected readonly limits = Object.values(DocumentElementConfig.textBoxLimit).filter((limit) => typeof limit === 'number');
  protected readonly kind = computed(() => DocumentElementHelper.getKind(this.element().field_key)!);
  protected readonly isTextBox = computed(() => this.element().field_key === DocumentElementKey.TextBox);
  protected readonly isCheckbox = computed(() => DocumentElementHelper.isCheckboxElement(this.element().field_key));
  /**
   * False for admins, whoever the field is assigned to.
   */
  protected readonly isSigned = computed(() => !this.userService.isAdmin() && isSignedBySender(this.element()));
  protected readonly isOfPerson = computed(() => DocumentElementHelper.isUserInfoElement(this.element().field_key));
  protected readonly assignees = this.options.getAssigneeOptions;
  /**
   * Group numbers count the assignee options from 1, so the third option has key 3.
   */
  protected readonly groups = computed(() => this.assignees().map(({ value }, index) => ({ key: index + 1, value })));

  constructor() {
    effect(() => {
      // What the element leaves out becomes null or false, so that nothing of a field shown before
      // stays in the form.
      const { group_number = null, is_locked = false, limit = null, placeholder = null, prefilled_value } = this.element();
      // Without emitEvent: false, merely showing a field would run the subscriptions below and
      // count as an edit.
      this.form.patchValue(
        {
          assignee: DocumentElementHelper.getAssignee(this.element()) ?? null,
          group_number,
          is_locked,
          limit,
          placeholder,
          prefilled_value: !!prefilled_value,
        },
        { emitEvent: false },
      );
      // A locked field keeps its assignee and group unless an admin edits it. Enabling and
      // disabling emit a value as well, hence the silent option again.
      const isFixed = is_locked && !this.userService.isAdmin();
      for (const control of [this.form.controls.assignee, this.form.controls.group_number]) {
        control[isFixed ? 'disable' : 'enable']({ emitEvent: false });
      }
    });
    const { assignee, ...settings } = this.form.controls;
    // The names of the controls double as the property names in the patch, so a renamed control
    // would write another property.
    for (const [key, control] of Object.entries<FormControl>(settings)) {
      control.valueChanges.pipe(takeUntilDestroyed()).subscribe((value) => {
        // A placeholder of 201 characters stays in the form but does not reach the state until it
        // is shortened. The form knows prefilled_value only as a boolean, so tick turns it back
        // into what an element holds.
        if (control.valid) this.state.updateActiveElement({ [key]: key === 'prefilled_value' ? DocumentElementHelper.tick(value) : value });
      });
    }
    // Where landlords sign, their own signature is shown at once.
    assignee.valueChanges.pipe(takeUntilDestroyed()).subscribe((key) => {
      // Assigning comes before the check below, which reads the active element from the state and
      // has to see the new assignee.
      if (key) this.editorService.assignActiveElement(key);
      if (isSignedBySender(this.state.activeElement()!)) void this.editorService.requireSignature();
    });
  }

  protected onEditSignatureClick(): void {
    void this.editorService.editSignature();
  }

  protected colorOf(key: unknown): string | undefined {
    return this.options.getAssigneeOption(key as AssigneeKey)?.color;
  }

  protected isDisabledLimit(limit: number): boolean {
    // With 30 characters filled in, a limit of 20 is disabled and one of 50 is not. A limit equal
    // to the length stays open, and without a text none is disabled.
    return limit < (this.element().prefilled_value?.length ?? 0);
  }
}
