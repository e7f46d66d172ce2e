/*
 * Works out which kinds of fields and which autofills the side panel offers, and which selected
 * field has its settings open. The selection and the autofill labels live in the editor state,
 * which the editor shares, so this component reads them from there and closes or removes through
 * the state and its service. It keeps only the search text itself.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input, output, signal } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { TabsComponent, TabDirective } from '@app/ui/tabs/tabs.component';
import { blankFields } from '../../api/autofill-labels';
import { type DocumentElement, DocumentElementType } from '../../api/document-element';
import { DocumentEditorService } from '../editor/document-editor.service';
import { DocumentEditorState } from '../editor/document-editor.state';
import { DocumentElementConfig } from '../elements/document-element.config';
import { DocumentElementHelper } from '../elements/document-element.helper';
import { DocumentAsideElementComponent } from './document-aside-element.component';
import { FieldSourceDirective } from './field-source.directive';

/** The fields that a template can hold, and the settings of the one that is selected. */
@Component({
  selector: 'document-elements-aside',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, DocumentAsideElementComponent, FieldSourceDirective, TabDirective, TabsComponent],
  templateUrl: './document-elements-aside.component.html',
  styleUrl: './document-elements-aside.component.css',
})
export class DocumentElementsAsideComponent {
  /** Else its fields are put on the pages of a PDF. */
  readonly isTextEditor = input(false, { transform: booleanAttribute });
  /**
   * Carries the fields as they are at the moment of the click; later edits need another click.
   */
  readonly preview = output<readonly DocumentElement[]>();

  private readonly editorService = inject(DocumentEditorService);
  private readonly state = inject(DocumentEditorState);

  protected readonly types = DocumentElementType;
  /**
   * Read once at creation, so the kinds do not follow a later change of the user.
   */
  private readonly isStaff = inject(UserService).isAdmin();
  protected readonly kinds = computed(() => DocumentElementConfig.kindsFor(this.isTextEditor(), this.isStaff));
  /** What is filled in by itself has no settings. */
  protected readonly activeElement = computed(() => {
    const element = this.state.activeElement();
    return element && !DocumentElementHelper.isAutofill(element.type) ? element : undefined;
  });
  protected readonly search = signal('');
  protected readonly autofills = computed(() => {
    // Words match in any order and anywhere in a label: "name ten" finds "Tenant full name". A
    // blank search gives one empty word, which is part of every label, so the list stays whole.
    const words = this.search().trim().toLowerCase().split(/\s+/);
    // Blank fields are offered in the text editor alone, not for the pages of a PDF.
    return Object.entries(this.state.autofills()).filter(
      ([key, label]) => (this.isTextEditor() || !(key in blankFields)) && words.every((word) => label.toLowerCase().includes(word)),
    );
  });

  protected setActiveTab(tab: unknown): void {
    // Going to the autofill tab closes the settings; going to another tab leaves them as they are.
    if (tab === DocumentElementType.Autofill) this.editorService.closeElementSettings();
  }

  protected onRemoveElementChange(): void {
    // Removal runs first, while the field is still the selected one. If the state holds no remove
    // function, the settings close all the same.
    this.state.remove?.();
    this.editorService.closeElementSettings();
  }

  protected onPreviewClick(): void {
    this.preview.emit(this.editorService.getElements());
  }
}
