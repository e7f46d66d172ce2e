import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { NEVER, type Observable, defer, finalize, from, of, shareReplay, switchMap, throwError, timeout } from 'rxjs';
import { AppConfigService } from '../config/app-config.service';
import { ApiService } from '../http/api.service';
import { PageLocationService } from '../http/page-location.service';
import { PATIENCE } from '../http/patience';
import { inBackground, SKIP_TOKEN_REFRESH } from '../http/request-context';
import { AnalyticsCategory, AnalyticsEvent } from '../tracking/analytics-event';
import { UserHelper } from '../user/user.helper';
import { UserService } from '../user/user.service';
import { TokenWorkerService } from '../workers/token-worker.service';
import { AuthApiConfig } from './auth-api-config';
import { AuthenticationTokenService, type TokenAnswer } from './authentication-token.service';
import { FingerprintService } from './fingerprint.service';
import { takeRenewalTurn } from './renewal-turn';
import { RenewedTokenService } from './renewed-token.service';

/** A worker that is there tells sooner that the host says nothing. */
const WORKER_PATIENCE = PATIENCE.start + 5_000;

/** Renews the access token, once for all requests that need it at the same time. */
@Injectable({ providedIn: 'root' })
export class RefreshAccessService {
  private readonly apiService = inject(ApiService);
  private readonly appConfigService = inject(AppConfigService);
  private readonly authApiConfig = inject(AuthApiConfig);
  private readonly authenticationTokenService = inject(AuthenticationTokenService);
  private readonly fingerprintService = inject(FingerprintService);
  private readonly pageLocationService = inject(PageLocationService);
  private readonly renewedTokenService = inject(RenewedTokenService);
  private readonly tokenWorkerService = inject(TokenWorkerService);
  private readonly userService = inject(UserService);

  /** The renewal under way. */
  refreshToken$?: Observable<string>;

  /** The new access token. A renewal goes on when its callers lose interest: half of one would cost the session. */
  token(): Observable<string> {
    const refused = this.authenticationTokenService.accessToken;
    this.refreshToken$ ??= this.renew(refused).pipe(
      switchMap((answer) => this.use(refused, answer)),
      finalize(() => (this.refreshToken$ = undefined)),
      shareReplay(1),
    );
    return this.refreshToken$;
  }

  /** A token in the place of another. Requests of a page that must start afresh are never repeated. */
  use(old: string | null, answer: TokenAnswer): Observable<string> {
    return this.renewedTokenService.take(old, answer) ? of(answer.access_token) : NEVER;
  }

  /** The host has refused to renew: signed out, unless it was a request in the background that found out. */
  catchErrorToken(url: string): void {
    if (this.isCriticalRequest(url)) return;
    if (this.authenticationTokenService.accessToken) this.authenticationTokenService.endSession();
    // A page that shows nothing of a user yet goes on as that of a visitor. To load it again could go on for ever.
    if (!UserHelper.isSignedIn(this.userService.user())) return;
    window.mobile?.firebaseAnalytics.event(AnalyticsCategory.Default, { eventName: AnalyticsEvent.CancelRequestsAndRedirect });
    this.pageLocationService.reload();
  }

  isCriticalRequest(url: string): boolean {
    const { externalApiUrl } = this.appConfigService;
    return url.includes(`${externalApiUrl}/counters`) || url.includes(`${externalApiUrl}/broadcasting/auth`);
  }

  /** The worker renews the token for all tabs, or the page itself where there is none, or none that answers. */
  private renew(refused: string | null): Observable<TokenAnswer> {
    const byPage$ = defer(takeRenewalTurn).pipe(switchMap((endTurn) => this.renewByPage(refused).pipe(finalize(endTurn))));
    if (!this.tokenWorkerService.isConnected$.value) return byPage$;
    return this.tokenWorkerService.renew(refused).pipe(timeout({ first: WORKER_PATIENCE, with: () => byPage$ }));
  }

  private renewByPage(refused: string | null): Observable<TokenAnswer> {
    const { accessToken, refreshToken } = this.authenticationTokenService;
    // The cookie may outlive a sign-out that never reached the host: it must not bring the session back.
    if (!accessToken) return throwError(() => new HttpErrorResponse({ status: HttpStatusCode.Unauthorized }));
    // Another tab or a worker was quicker.
    if (accessToken !== refused) return of({ access_token: accessToken });

    const grant = { grant_type: 'refresh_token', ...(window.isApp && { refresh_token: refreshToken }) };
    return from(this.fingerprintService.withFingerprint(grant)).pipe(
      switchMap((body) =>
        this.apiService.post<TokenAnswer>(this.authApiConfig.TOKEN, body, { context: inBackground().set(SKIP_TOKEN_REFRESH, true) }),
      ),
    );
  }
}
