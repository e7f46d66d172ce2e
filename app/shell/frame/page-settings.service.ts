import { Injectable, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterStateService } from '@app/core/router/router-state.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { PageSettings } from '../frame/page-settings';
import { MobileNavService } from '../mobile-nav/mobile-nav.service';

/** What the current page wants of the frame around it. */
@Injectable({ providedIn: 'root' })
export class PageSettingsService {
  private readonly routerState = inject(RouterStateService);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly isMobileNavigationShown = toSignal(inject(MobileNavService).isShow$, { requireSync: true });

  private readonly state = computed(() => this.routerState.lastSuccessfulNavigation()?.to());

  readonly settings = computed(() => (this.state()?.data?.['pageSettings'] as PageSettings | undefined) ?? new PageSettings());
  readonly isHomePage = computed(() => !!this.state()?.name?.includes('home.main'));
  /** Each role has a home page of its own; on phones, all of them lead on from the bottom edge. */
  readonly hasMobileNavigation = computed(() => this.settings().isMobileNavigation || this.isHomePage());
  readonly isMobileNavigation = computed(() => this.hasMobileNavigation() && this.isMobileNavigationShown() && this.isMobile());
}
