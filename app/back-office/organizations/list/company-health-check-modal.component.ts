/*
 * Loads the health check of one organization, shows it as a nested list of marks and lets the
 * organization be activated. The loaded record feeds two computed values: the rated nodes for the
 * list and the percentage that colours the button. The list template calls itself for nodes with
 * items of their own, so the depth follows the data. An incomplete check doesn't block activation;
 * only a record that hasn't loaded does.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { Model } from '@app/core/http/api-record';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import type { CompanyRecord } from '../api/company-configuration';
import { CompanyHealthCheckHelper, type RatedNode } from '../api/company-health-check';
import { CompanyApi } from '../api/company.api';

/**
 * One mark for two statuses: a node with a faulty configuration and one filled in partly look the
 * same in the list.
 */
const half = { icon: 'ri-error-warning-fill is-half', label: $localize`Incomplete` };
/**
 * Typed by the status, so a status added to the rated nodes fails to compile until it has a mark
 * here. The label is what a screen reader gets, as the icon has no text.
 */
const marks: Record<RatedNode['status'], { icon: string; label: string }> = {
  valid: { icon: 'ri-checkbox-circle-fill is-good', label: $localize`Complete` },
  invalid: { icon: 'ri-checkbox-blank-circle-line', label: $localize`Missing` },
  invalid_config: half,
  partial: half,
};

/** Shows what is missing before an organization opens to everybody. */
@Component({
  selector: 'company-configuration-health-check-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, NgTemplateOutlet, PicklineFormsModule, RecordShareComponent],
  template: `
    <form modal size="md" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Health Check</modal-title>
      <modal-body>
        @if (page.record()) {
          <p i18n>
            Please make sure you've added as mush configs as possible for the {{ organization.name }} organization. The lack of configs
            information can have a strong impact on the the system workability.
          </p>
          <ng-container [ngTemplateOutlet]="list" [ngTemplateOutletContext]="{ $implicit: rated() }" />
        } @else {
          <record-share failure="The health check could not be loaded" i18n-failure isSmall [page]="page" />
        }
        <ng-template #list let-nodes>
          <ul>
            @for (node of nodes; track node.label) {
              <li>
                @let mark = markOf(node);
                <i role="img" [attr.aria-label]="mark.label" [class]="mark.icon"></i>
                {{ node.label }}
                @if (node.items.length) {
                  <ng-container [ngTemplateOutlet]="list" [ngTemplateOutletContext]="{ $implicit: node.items }" />
                }
              </li>
            }
          </ul>
        </ng-template>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="activate-organization-button" i18n type="submit" [color]="color()" [disabled]="!page.record()">
          Activate
        </button>
      </modal-footer>
    </form>
  `,
  styles: `
    ul {
      margin: 0;
      padding: 0 0 0 var(--space-4);
      list-style: none;
    }

    p + ul {
      margin-top: var(--space-4);
      padding: 0;
    }

    i {
      color: var(--muted);
      font-size: 20px;
      vertical-align: -4px;
    }

    .is-good {
      color: var(--brand-active);
    }

    .is-half {
      color: var(--warning);
    }
  `,
})
export class CompanyHealthCheckModalComponent extends ModalBase<Model<CompanyRecord>, true> {
  private readonly companyApi = inject(CompanyApi);

  protected readonly markOf = ({ status }: RatedNode) => marks[status];
  /**
   * The organization as it was in the list when the dialog opened. It isn't loaded again here;
   * only its health check is.
   */
  protected readonly organization = this.modalRef.data;
  /**
   * No fields to fill in: the modal form in the template needs a group to handle submitting and
   * sending.
   */
  protected readonly form = new FormGroup({});
  /**
   * No route parameter is named, since the slug comes from the dialog's data. The dialog opens
   * over the list, whose address names no organization.
   */
  protected readonly page = new RecordPage({ param: null, load: () => this.companyApi.getHealthCheck(this.organization.slug) });
  /**
   * Stands in with an empty object until the record arrives. The button's colour is worked out
   * from the start, even while the body still shows the loading state, so the helpers must always
   * get an object.
   */
  private readonly known = computed(() => this.page.record() ?? {});
  protected readonly rated = computed(() => CompanyHealthCheckHelper.getHealthCheckFromSchema(this.known()));
  /**
   * Goes from the answers to a percentage and from there to a colour. It is a hint only and has no
   * part in whether the button can be pressed.
   */
  protected readonly color = computed(() =>
    CompanyHealthCheckHelper.getButtonColorByPercentage(CompanyHealthCheckHelper.getHealthCheckPercentage(this.known())),
  );

  /**
   * Sends 1 for enabled, whatever the percentage is. Once the request has succeeded the template
   * closes the dialog with true, which tells the opener that something changed.
   */
  protected readonly save = () => this.companyApi.setEnabled(this.organization.slug, 1);
}
