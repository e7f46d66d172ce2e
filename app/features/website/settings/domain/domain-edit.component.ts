/*
 * Puts the request form on top and below it whatever fits the state of the request: the icon
 * settings for an active domain, the name servers for one that isn't active. Changes reported by
 * the form or the icon section are passed up through dataChange, and the new request comes back in
 * through data.
 */
import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { type DomainRequest, DomainStatusHelper } from '../../api/domain-request';
import { DomainEditFaviconComponent } from './domain-edit-favicon.component';
import { DomainEditNameserversComponent } from './domain-edit-nameservers.component';
import { DomainEditRequestComponent } from './domain-edit-request.component';

/** A domain of the landlord's own: the way there, and its icon once it works. */
@Component({
  selector: 'domain-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DomainEditFaviconComponent, DomainEditNameserversComponent, DomainEditRequestComponent],
  template: `
    <domain-edit-request [data]="data()" (dataChange)="dataChange.emit()" />
    @if (data(); as request) {
      @if (isActive()) {
        <domain-edit-favicon [settings]="request" (dataChange)="dataChange.emit()" />
      } @else {
        <domain-edit-nameservers />
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-6);
    }
  `,
})
export class DomainEditComponent {
  /**
   * Undefined means no request. The form then stands alone, as the template asks for a request
   * before it asks whether that is active.
   */
  readonly data = input<DomainRequest>();
  /** The request has changed on the host. */
  readonly dataChange = output<void>();

  protected readonly isActive = computed(() => DomainStatusHelper.isActive(this.data()?.status));
}
