import { Injectable, computed, inject, linkedSignal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { RouterStateService } from '@app/core/router/router-state.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { PageSettings } from '../frame/page-settings';
import { MobileNavService } from '../mobile-nav/mobile-nav.service';
import { NavigationService } from '../sidebar/navigation.service';

/** What the current page wants of the frame around it. */
@Injectable({ providedIn: 'root' })
export class PageSettingsService {
  private readonly navigation = inject(NavigationService);
  private readonly router = inject(HybridRouter);
  private readonly routerState = inject(RouterStateService);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly isMobileNavigationShown = toSignal(inject(MobileNavService).isShow$, { requireSync: true });

  private readonly state = computed(() => this.routerState.lastSuccessfulNavigation()?.to());

  readonly settings = computed(() => (this.state()?.data?.['pageSettings'] as PageSettings | undefined) ?? new PageSettings());
  /** On phones, from edge to edge: a page that says nothing stays as the one before it. */
  readonly isFullWidth = linkedSignal<boolean | undefined, boolean>({
    source: () => this.settings().isIgnoreContainerOnMobile,
    computation: (asked, previous) => asked ?? previous?.value ?? false,
  });
  readonly isHomePage = computed(() => !!this.state()?.name?.includes('home.main'));
  /** On phones, whatever the navigation leads to leads on from the bottom edge. */
  private readonly isMainPage = computed(() => {
    const path = this.routerState.lastSuccessfulNavigation() && this.router.path;
    return this.navigation.entries().some(({ group, route }) => group !== 'create-new' && route === path);
  });
  readonly hasMobileNavigation = computed(() => this.settings().isMobileNavigation || this.isHomePage() || this.isMainPage());
  readonly isMobileNavigation = computed(() => this.hasMobileNavigation() && this.isMobileNavigationShown() && this.isMobile());
}
