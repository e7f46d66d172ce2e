/*
 * Shows the services and description of a service pro on one settings line, or a question when
 * there are none. The names are derived from the profile input, and whether there are any also
 * decides if the action reads Add or Change. The action opens the modal, which saves through a
 * function made here, so the line changes when a new profile comes in and not by the modal's
 * result.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { AccountSettingsLineComponent } from '@app/features/settings/shared/account-settings-line.component';
import { ModalService } from '@app/ui/modal/modal.service';
import type { ProfessionalProfile } from '../api/professional-profile';
import { serviceNames } from '../api/service-names';
import { BusinessProfileService } from '../api/business-profile.service';

/** What a service pro does, as customers read it. */
@Component({
  selector: 'business-profile-services',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsLineComponent],
  template: `
    <account-settings-line
      data-test="professional-services"
      i18n-label
      icon="ri-suitcase-line"
      label="Professional services"
      test="edit-services"
      [action]="services().length ? changeText : addText"
      [description]="prompt"
      (openSettingsClick)="change()"
    >
      @if (services().length) {
        <strong data-test="services">{{ services().join(', ') }}</strong>
        <p>{{ profile().description }}</p>
      } @else {
        {{ prompt }}
      }
    </account-settings-line>
  `,
  styles: `
    :host {
      padding: 0;
    }

    strong {
      color: var(--ink);
      font-weight: 560;
    }

    p {
      margin: var(--space-1) 0 0;
      white-space: pre-line;
      overflow-wrap: anywhere;
    }
  `,
})
export class BusinessProfileServicesComponent {
  readonly profile = input.required<ProfessionalProfile>();

  private readonly businessProfileService = inject(BusinessProfileService);
  private readonly modalService = inject(ModalService);
  protected readonly addText = $localize`Add`;
  protected readonly changeText = $localize`Change`;
  protected readonly prompt = $localize`What do you specialize in?`;
  protected readonly services = computed(() => serviceNames(this.profile()));

  protected change(): void {
    // Loaded on the click, so the modal's code is not fetched with the page. A static import of
    // the component would undo that.
    const modal = import('./business-profile-services-modal.component').then((file) => file.BusinessProfileServicesModalComponent);
    const save = (changes: Partial<ProfessionalProfile>) => this.businessProfileService.update(changes);
    // The modal gets the profile as it is at this moment, not the signal. Its answer is not
    // needed, hence void.
    void this.modalService.ask(modal, { profile: this.profile(), save });
  }
}
