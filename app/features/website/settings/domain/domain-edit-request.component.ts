/*
 * Shows the landlord's request for a custom domain as a form with one field, with a status badge
 * and a hint that both follow from the request passed in as data. Two effects copy that request
 * into the form and lock or unlock it by status and right. Sending runs save, which writes the
 * domain and then asks for verification; the form's sent event leads to onSent, which tells the
 * landlord and emits dataChange. Nothing here changes data itself: the parent has to read the
 * request again and pass it back down.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, output } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { type BadgeColor, BadgeComponent } from '@app/ui/display/status/badge.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { NotifyService } from '@app/ui/notify/notify.service';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { type DomainRequest, DomainRequestStatus, DomainStatusHelper } from '../../api/domain-request';
import { DomainApi } from '../../api/domain.api';
import { editRight } from '../website-settings-section';
import { WebsiteDomainActionsService } from './website-domain-actions.service';

/**
 * A status without an entry falls back to 'info' in the template, as New does. Partial is what
 * lets such statuses be left out.
 */
const colors: Partial<Record<DomainRequestStatus, BadgeColor>> = {
  [DomainRequestStatus.Active]: 'primary',
  [DomainRequestStatus.Rejected]: 'danger',
  [DomainRequestStatus.NotConfigured]: 'warning',
};

/** Names the domain, and hands it to the service's staff. */
@Component({
  selector: 'domain-edit-request',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, BtnDefaultDirective, BtnDirective, PermissionTooltipDirective, PicklineFormsModule, SettingsModule],
  template: `
    <form class="settings-fieldset" [edits]="data()" [formGroup]="form" [send]="save" (sent)="onSent()">
      <settings-fieldset-header>
        <settings-fieldset-title>
          <ng-container i18n>Custom domain</ng-container>&ngsp;
          @if (data(); as request) {
            <badge data-test="domain-status" [color]="colors[request.status] ?? 'info'">{{ getName(request.status) }}</badge>
          }
        </settings-fieldset-title>
        <settings-fieldset-description>{{ next() }}</settings-fieldset-description>
      </settings-fieldset-header>
      <settings-fieldset-body>
        <pickline-input
          data-test="domain"
          formControlName="domain"
          i18n-label
          i18n-placeholder
          label="Domain"
          name="domain"
          placeholder="www.example.com"
          validationField
        />
        <footer>
          @if (data(); as request) {
            <button
              *permissionTooltip="right"
              btn-default
              color="danger"
              data-test="delete-domain"
              i18n
              type="button"
              (click)="remove(request)"
            >
              Delete
            </button>
          }
          @if (isOpen()) {
            <button *permissionTooltip="right" btn data-test="submit-domain" i18n type="submit">Send for review</button>
          }
        </footer>
      </settings-fieldset-body>
    </form>
  `,
  styles: `
    badge {
      vertical-align: middle;
    }

    pickline-input {
      max-width: 400px;
    }

    footer {
      display: flex;
      gap: var(--space-2);
      justify-content: flex-end;
      margin-top: var(--space-4);
    }
  `,
})
export class DomainEditRequestComponent {
  /**
   * Undefined as long as there is no request. The template then leaves out the badge and the
   * delete button, and save creates a request unless begun holds one.
   */
  readonly data = input<DomainRequest>();
  readonly dataChange = output<void>();

  private readonly domainApi = inject(DomainApi);
  private readonly notifyService = inject(NotifyService);
  private readonly websiteDomainActionsService = inject(WebsiteDomainActionsService);
  protected readonly colors = colors;
  /**
   * The template calls it as a member of this component, so it has to work without reaching its
   * own class through this.
   */
  protected readonly getName = DomainStatusHelper.getName;
  protected readonly right = editRight;
  private readonly mayEdit = permissionSignal(editRight);
  /**
   * No request counts as open, so a first domain can be typed and sent. With a request the status
   * decides, both for the form and for the submit button.
   */
  protected readonly isOpen = computed(() => !this.data() || DomainStatusHelper.isOpen(this.data()!.status));
  protected readonly form = new FormGroup({
    domain: new FormControl('', { nonNullable: true, validators: [Validators.required, FormValidators.url] }),
  });

  /**
   * Checked from top to bottom, and the first match wins. The last sentence goes to whatever
   * status isn't named above it, so a newly added status would read as being connected until it
   * gets a line of its own.
   */
  protected readonly next = computed(() => {
    const status = this.data()?.status;
    if (!status) return $localize`Enter a domain that you own. Our team looks at each one before it is connected.`;
    if (DomainStatusHelper.isActive(status)) return $localize`Your website is found at this domain.`;
    if (status === DomainRequestStatus.Rejected) return $localize`Our team could not accept this domain. You can send us another one.`;
    if (status === DomainRequestStatus.Deleted)
      return $localize`This domain is no longer connected. You can send it again, or another one.`;
    if (status === DomainRequestStatus.NotConfigured)
      return $localize`It doesn’t point to us yet. Set its name servers, and send it again.`;
    if (status === DomainRequestStatus.New) return $localize`Set its name servers, and send it for review.`;
    return $localize`Our team is connecting it. Until then your website is found at its subdomain.`;
  });

  constructor() {
    // Follows data alone: a new request object puts the stored domain into the field and drops
    // what was typed there, and without a request the field is emptied.
    effect(() => this.form.reset({ domain: this.data()?.domain ?? '' }));
    // Needs both an open status and the edit right. It is kept apart from the reset above, so that
    // a change of the right alone doesn't wipe what has been typed.
    effect(() => (this.isOpen() && this.mayEdit() ? this.form.enable() : this.form.disable()));
  }

  /** Of a try that has come halfway: a landlord has one request. */
  private begun?: DomainRequest;

  /**
   * An arrow function in a field, because the template hands it to the form as a value and it
   * still has to find this. When a request fails it rejects, and the caller gets the failure.
   */
  protected readonly save = async (): Promise<void> => {
    const { domain } = this.form.getRawValue();
    // The request from the parent comes first; begun steps in when a try has created a request
    // that data doesn't show yet.
    const held = this.data() ?? this.begun;
    // Stored before verify is called, so a failure there keeps the created request. Say create
    // returns id 'a1' and verify fails: data is still undefined, but begun holds 'a1', so the next
    // try updates it instead of creating a second one. If create itself fails, begun stays as it
    // was.
    this.begun = held ? await this.domainApi.update(held.id, { domain }) : await this.domainApi.create({ domain });
    await this.domainApi.verify(this.begun);
  };

  /**
   * dataChange goes out here and not in save, so a try that stops halfway doesn't make the parent
   * read again; begun is what remembers it.
   */
  protected onSent(): void {
    this.notifyService.success($localize`Your domain is with our team now`);
    this.dataChange.emit();
  }

  /**
   * The service asks for confirmation first. On false nothing is emitted, and the parent keeps
   * what it shows.
   */
  protected async remove({ id }: DomainRequest): Promise<void> {
    if (await this.websiteDomainActionsService.delete(id)) this.dataChange.emit();
  }
}
