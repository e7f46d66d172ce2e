import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, inject, input, output, signal } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { scrollIntoView } from '@app/ui/services/scroll-into-view';
import { type DocumentElement, DocumentElementChange } from '../../api/document-element';
import { GroupType } from '../../api/document-template';
import { provideDocumentEditor } from '../document-editor.providers';
import { DocumentElementsAsideComponent } from '../aside/document-elements-aside.component';
import { DocumentElementHelper } from '../elements/document-element.helper';
import type { DocumentPerson } from '../elements/document-option.service';
import { provideDocumentPlugins } from '../plugins/document-editor-plugins';
import type { DocumentFieldChange } from '../plugins/document-field';
import { connectFields } from './connect-fields';
import { DocumentEditorService } from './document-editor.service';
import { DocumentEditorState, type TemplateInfo } from './document-editor.state';

/**
 * Writes the text of a template and places its fields. It works on the controls of the page's form, so whatever watches that
 * form sees every change:
 *
 *     <document-text-editor-wrapper
 *       [content]="form.controls.content"
 *       [elements]="form.controls.elements"
 *       [isDefaultSignatureEnabled]="form.controls.is_default_signature_enabled"
 *       [type]="template.group.type"
 *       (preview)="preview()"
 *     />
 *
 * Pages open a stored text through `DocumentAutofillHelper.replaceAutofillsByMode`.
 */
@Component({
  selector: 'document-text-editor-wrapper',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The editor draws its text itself, without the marks by which Angular scopes styles.
  encapsulation: ViewEncapsulation.None,
  imports: [
    BtnDefaultDirective,
    DocumentElementsAsideComponent,
    PicklineSwitchComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
    VellumEditorComponent,
  ],
  templateUrl: './document-text-editor-wrapper.component.html',
  styleUrls: ['../elements/document-fields.css', './document-text-editor-wrapper.component.css'],
  providers: [provideDocumentEditor(), provideDocumentPlugins()],
  host: { '(keydown.enter)': 'stay($event)' },
})
export class DocumentTextEditorWrapperComponent {
  readonly content = input.required<FormControl<string | null> | FormControl<string>>();
  readonly elements = input.required<FormControl<DocumentElement[] | null> | FormControl<DocumentElement[]>>();
  /** Without it nobody is asked about signatures below the text. */
  readonly isDefaultSignatureEnabled = input<FormControl<boolean | null> | FormControl<boolean>>();
  readonly type = input.required<GroupType | undefined>();
  /** Of a document that is about to be sent: each field belongs to one of them, or to the sender. */
  readonly receivers = input<readonly DocumentPerson[]>();
  readonly values = input<TemplateInfo>();

  readonly preview = output<readonly DocumentElement[]>();

  /** On a phone the fields lie over the end of the text, folded up while one writes. */
  protected readonly isSideOpen = signal(false);
  protected readonly isNotice = computed(() => this.type() === GroupType.NoticeTenant);

  private readonly state = inject(DocumentEditorState);
  private readonly editorService = inject(DocumentEditorService);

  constructor() {
    connectFields(this.elements, this.type, this.receivers, this.values);
  }

  protected onCustomElementChange(change: unknown): void {
    const { type, elements } = change as DocumentFieldChange;
    for (const field of elements) {
      if (type === DocumentElementChange.CreateElement) {
        this.state.addElement(this.editorService.withAssignee(DocumentElementHelper.toElement(field)), field.copyOf);
      } else if (type === DocumentElementChange.RemoveElement) {
        this.state.removeElement(field.token);
      } else {
        this.editorService.fillIn(field.token, field.prefilled_value);
      }
    }
  }

  /** Who searches a field, or sets one, is not done with the form around the text. */
  protected stay(event: Event): void {
    if (event.target instanceof HTMLInputElement) event.preventDefault();
  }

  /** A click on a field opens its settings, any other one closes them. */
  protected openSettings({ target }: Event): void {
    const field = (target as HTMLElement).closest<HTMLElement>('.custom-card');
    this.state.setActiveElement(field?.dataset['token']);
    if (!field) return;
    this.editorService.askToSign(field.dataset['token']);
    this.isSideOpen.set(true);
    scrollIntoView(field, 'nearest');
  }
}
