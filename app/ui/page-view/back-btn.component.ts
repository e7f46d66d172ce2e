import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { MediaService } from '../services/viewport/media.service';

/** The arrow that leads back. Where to, is the business of the link or button that carries it. */
@Component({
  selector: 'a[pageViewBackBtn], button[pageViewBackBtn], a[panelMainBackBtn], button[panelMainBackBtn]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<i aria-hidden="true" [class]="icon()"></i>',
  host: { class: 'page-view-back-btn m-button-icon neutral no-background', '[attr.aria-label]': 'name', '[attr.title]': 'name' },
})
export class BackBtnComponent {
  private readonly isMobile = inject(MediaService).isMobile;
  protected readonly icon = computed(() => (this.isMobile() ? 'ri-arrow-left-line' : 'ri-arrow-left-s-line'));
  protected readonly name = $localize`Back`;
}
