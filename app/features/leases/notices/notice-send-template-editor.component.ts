/*
 * Shows the choice of a template and the editor of the notice made from it, without changing
 * either itself. What it shows comes in through inputs, and what the user wants goes out through
 * outputs. The parent turns a chosen template into a form and hands that back as `activeTemplate`.
 * Removing and previewing are likewise only requested here.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { DocumentRoute } from '@app/features/documents/template/api/document-route';
import { type DocumentTemplate, GroupType } from '@app/features/documents/template/api/document-template';
import type { TemplateInfo } from '@app/features/documents/template/shared/editor/document-editor.state';
import type { DocumentPerson } from '@app/features/documents/template/shared/elements/document-option.service';
import { DocumentEditorLoadingComponent } from '@app/features/documents/template/shared/preview/document-editor-loading.component';
import {
  DocumentSelectTemplateComponent,
  type SelectedTemplate,
} from '@app/features/documents/template/shared/select/document-select-template.component';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { AgreementEditorComponent } from '../agreements/agreement-editor.component';
import type { AgreementForm } from '../agreements/lease-agreement.form';

/** The choice of a template, and the notice that is written of it. What helps a tenant who can't get one is its content. */
@Component({
  selector: 'notice-send-template-editor',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AgreementEditorComponent,
    BtnIconDirective,
    DocumentEditorLoadingComponent,
    DocumentSelectTemplateComponent,
    ExplanationBannerModule,
    RouterLinkDirective,
  ],
  templateUrl: './notice-send-template-editor.component.html',
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    header {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      justify-content: space-between;
    }

    h2 {
      font-size: var(--text-lg);
    }

    h3 {
      font-size: var(--text-md);
    }

    p {
      color: var(--muted);
    }
  `,
})
export class NoticeSendTemplateEditorComponent {
  /**
   * Required but may be undefined: the parent has to bind it even while no notice has been begun.
   */
  readonly activeTemplate = input.required<AgreementForm | undefined>();
  readonly leaseId = input<number | null>();
  readonly propertyId = input<number>();
  /**
   * Tells a lease that is still loading from one that isn't there, which `leaseId` alone can't.
   */
  readonly isLeaseLoading = input(false);
  /** Nothing until it is known. */
  readonly canSendNotice = input<boolean>();
  readonly receivers = input<readonly DocumentPerson[]>();
  readonly templateInfo = input<TemplateInfo>();
  /**
   * Despite the matching name, this doesn't suit a two-way binding: the input takes an
   * `AgreementForm`, while this gives the plain template that one is made from.
   */
  readonly activeTemplateChange = output<DocumentTemplate>();
  /**
   * Carries no value and removes nothing. The notice stays until the parent changes
   * `activeTemplate`, so the parent is free to ask first.
   */
  readonly remove = output();
  readonly preview = output();

  /**
   * Fixed to notices for tenants, the same group the sending page takes its used template from.
   */
  protected readonly type = GroupType.NoticeTenant;
  protected readonly templates = DocumentRoute.Personal;

  protected choose(selected: SelectedTemplate | undefined): void {
    // An emptied choice is not passed on, so clearing the select doesn't throw away a notice
    // already begun.
    if (selected) this.activeTemplateChange.emit(selected.template);
  }
}
