import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { RenterProfileRoute } from '@app/features/applications/api/renter-profile-route';
import { ListingSearchRoute } from '@app/features/listings/search/api/listing-search-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';

/** For whoever rents nothing yet: what comes next. */
@Component({
  selector: 'home-no-lease',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, RouterLinkDirective],
  template: `
    <svg aria-hidden="true" viewBox="0 0 240 150">
      <ellipse cx="120" cy="140" fill="var(--line)" rx="96" ry="8" />
      <path d="M52 138V70l68-50 68 50v68z" fill="var(--surface)" stroke="var(--line-strong)" stroke-width="3" />
      <path d="M40 76l80-60 80 60" fill="none" stroke="var(--brand)" stroke-linecap="round" stroke-linejoin="round" stroke-width="7" />
      <path d="M104 138V98a16 16 0 0 1 32 0v40z" fill="var(--brand-tint)" stroke="var(--brand)" stroke-width="3" />
      <path d="M70 84h20v20H70zM150 84h20v20h-20z" fill="var(--page)" stroke="var(--line-strong)" stroke-width="3" />
    </svg>
    <h2 i18n>Welcome, {{ user().firstName || user().name }}</h2>
    <p i18n>You have no lease yet. As soon as a landlord shares one with you, your rent, papers and repairs appear here.</p>
    <ol>
      <li i18n><b>Find a home</b> and apply for it in a few steps.</li>
      <li i18n><b>Say what you look for:</b> landlords with a fitting home can invite you.</li>
      <li i18n><b>You rent already?</b> Ask your landlord to share the lease with {{ user().email }}.</li>
    </ol>
    <div class="actions">
      <a btn data-test="find-rental" i18n icon="ri-search-line" [routerLink]="searchLink">Find a rental</a>
      <a btn-default data-test="search-preferences" i18n [routerLink]="preferencesLink">Search preferences</a>
    </div>
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      padding: var(--space-6) var(--space-4);
      border-radius: var(--radius-lg);
      background: var(--surface);
      box-shadow: var(--shadow-1);
      text-align: center;
    }

    svg {
      width: 200px;
    }

    h2 {
      margin-top: var(--space-4);
      font-size: var(--text-xl);
    }

    p {
      max-width: 460px;
      margin: var(--space-2) 0 0;
      text-wrap: balance;
    }

    ol {
      display: grid;
      gap: var(--space-2);
      margin: var(--space-5) 0 0;
      padding-left: var(--space-5);
      text-align: start;
    }

    b {
      color: var(--ink);
    }

    .actions {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3);
      justify-content: center;
      margin-top: var(--space-5);
    }
  `,
})
export class HomeNoLeaseComponent {
  protected readonly user = inject(UserService).user;
  protected readonly searchLink = ListingSearchRoute.Search;
  protected readonly preferencesLink = RenterProfileRoute.SearchPreferences;
}
