import { type HttpErrorResponse, type HttpEvent, HttpEventType, HttpStatusCode } from '@angular/common/http';
import { inject, signal } from '@angular/core';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { RefreshAccessService } from '@app/core/auth/refresh-access.service';
import { ApiService } from '@app/core/http/api.service';
import { errorBody } from '@app/core/http/error-body';
import { SKIP_TOKEN_REFRESH, withoutNotice } from '@app/core/http/request-context';
import { type Observable, type Subscription, catchError, map, throwError } from 'rxjs';

interface UploadAnswer {
  file_url?: string;
  message?: string;
}

/** Pictures inside texts belong to no record. */
const FILES_OF_TEXTS = { type: 100, parent_id: 999999999 };

export const TOKEN_RENEWED = 'Refresh tokens';

/** Sends one picture of a text to the API host. Created where services can be injected. */
export class EditorUploadAdapter {
  /** The part that has been sent, from 0 to 1. */
  readonly progress = signal(0);

  private readonly apiService = inject(ApiService);
  private readonly authenticationTokenService = inject(AuthenticationTokenService);
  private readonly refreshAccessService = inject(RefreshAccessService);
  private request?: Subscription;

  constructor(readonly file: File) {}

  /** Gives the address of the stored picture, or the reason why there is none. */
  upload(): Promise<{ default: string }> {
    const failure = $localize`Couldn't upload file: ${this.file.name}.`;
    const body = new FormData();
    body.set('file', this.file);
    const options = {
      params: FILES_OF_TEXTS,
      context: withoutNotice().set(SKIP_TOKEN_REFRESH, true),
      observe: 'events',
      reportProgress: true,
    } as const;
    return new Promise((resolve, reject) => {
      this.request = this.apiService
        .post<HttpEvent<UploadAnswer | null>>('/files', body, options)
        .pipe(catchError((error) => this.explain(error, failure)))
        .subscribe({
          next: (event) => {
            if (event.type === HttpEventType.UploadProgress && event.total) this.progress.set(event.loaded / event.total);
            if (event.type !== HttpEventType.Response) return;
            const { file_url, message } = event.body ?? {};
            if (file_url && !message) resolve({ default: file_url });
            else reject(new Error(message ?? failure));
          },
          error: reject,
        });
      // Without a reason when it was aborted; after an answer this changes nothing.
      this.request.add(() => reject());
    });
  }

  abort(): void {
    this.request?.unsubscribe();
  }

  private explain(error: HttpErrorResponse, failure: string): Observable<never> {
    if (error.status !== HttpStatusCode.Unauthorized || !this.authenticationTokenService.accessToken) {
      return throwError(() => new Error(errorBody(error).message ?? failure));
    }
    return this.refreshAccessService.token().pipe(
      catchError(() => throwError(() => new Error(failure))),
      map(() => {
        throw new Error(TOKEN_RENEWED);
      }),
    );
  }
}
