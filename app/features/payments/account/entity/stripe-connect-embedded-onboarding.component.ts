/*
 * Mounts the provider's onboarding in the page and tells the parent when the user leaves it. After
 * the first render `start` loads the script, initialises it and appends its element to the
 * container. The script obtains its client secret through a callback into `fetchClientSecret`,
 * which also drives the loading bar and the error message.
 */
import { HttpErrorResponse } from '@angular/common/http';
import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  afterNextRender,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { errorBody } from '@app/core/http/error-body';
import { loadScript } from '@app/core/tracking/load-script';
import { ErrorMessageComponent } from '@app/ui/forms/validation/error-message.component';
import { LoadingBarComponent } from '@app/ui/services/progress/loading-bar.component';
import { StripeConnectEmbeddedApi } from '../../api/stripe-connect-embedded.api';
import { StripeConnectEmbeddedService } from './stripe-connect-embedded.service';

/** In which the provider asks for what it still needs to know of an account. */
@Component({
  selector: 'stripe-connect-embedded-onboarding',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ErrorMessageComponent, LoadingBarComponent],
  template: `
    @if (error()) {
      <error-message [error]="error()" />
    }
    @if (isLoading()) {
      <loading-bar />
    }
    <div #container></div>
  `,
})
export class StripeConnectEmbeddedOnboardingComponent {
  readonly entityId = input.required<string>();
  readonly onExit = output<void>();

  private readonly stripeConnectEmbeddedApi = inject(StripeConnectEmbeddedApi);
  private readonly stripeConnectEmbeddedService = inject(StripeConnectEmbeddedService);
  private readonly stripeKey = inject(AppConfigService).stripeKey ?? '';
  private readonly container = viewChild.required<ElementRef<HTMLElement>>('container');
  protected readonly error = signal('');
  /**
   * True from the start, so the bar covers the loading of the script as well. It goes out when the
   * script fails or a request for the secret has ended.
   */
  protected readonly isLoading = signal(true);

  constructor() {
    // The container has to be in the DOM before anything can be appended to it. Angular runs this
    // callback in the browser alone, where `window` exists.
    afterNextRender(() => this.start());
  }

  private async start(): Promise<void> {
    try {
      await loadScript(window.company.services?.stripe?.onboarding_url ?? '');
    } catch {
      this.isLoading.set(false);
      this.error.set($localize`The payment provider doesn't answer. Please try again later.`);
      return;
    }
    // The script sets this global, so it can be read only after `loadScript` has resolved; the
    // `catch` above returns early for that reason.
    const components = globalThis.StripeConnect!.init({
      publishableKey: this.stripeKey,
      // The provider calls this when it needs a secret, which can happen again later to renew the
      // session. So the bar and the error are reset at the start of each call.
      fetchClientSecret: () => this.fetchClientSecret(),
      appearance: this.stripeConnectEmbeddedService.getAppearance(),
    });
    const onboarding = components.create('account-onboarding');
    onboarding.setOnExit(() => this.onExit.emit());
    this.container().nativeElement.append(onboarding);
  }

  private async fetchClientSecret(): Promise<string | undefined> {
    this.isLoading.set(true);
    this.error.set('');
    try {
      return (await this.stripeConnectEmbeddedApi.getSessions(this.entityId())).client_secret;
    } catch (error) {
      // A failed request ends in a message, the server's own if it has one, and in undefined as
      // the secret. Other errors are passed on to the caller. The `finally` turns the bar off in
      // both cases.
      if (!(error instanceof HttpErrorResponse)) throw error;
      this.error.set(errorBody(error).message ?? $localize`Our servers don't answer. Please try again later.`);
      return undefined;
    } finally {
      this.isLoading.set(false);
    }
  }
}
