import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { safeAddress } from '@app/core/http/safe-address';
import { LoadingBarService } from '@app/core/loading-bar/loading-bar.service';
import { type Observable, firstValueFrom } from 'rxjs';

interface PrintOptions {
  params?: object;
}

/** Gives the user the files that the API host produces. A tab says "Please wait" until they are there. */
@Injectable({ providedIn: 'root' })
export class WaitingService {
  private readonly apiService = inject(ApiService);
  private readonly loadingBar = inject(LoadingBarService).useRef('waiting');

  /** What is not to be printed is saved instead. */
  async print(path: string, options: PrintOptions = {}, isPrinted = true): Promise<void> {
    if (window.isApp) return this.printWithPreloader(path, options);
    await this.deliver(this.request(path, options), isPrinted);
  }

  /** In the phone apps, which have no tabs to wait in. */
  async printWithPreloader(path: string, options: PrintOptions = {}): Promise<void> {
    this.loadingBar.start();
    const address = await this.getAddress(this.request(path, options));
    this.loadingBar.complete();
    if (address) this.downloadOuterLink({ file_url: address });
  }

  async preview(path: string, body: unknown): Promise<void> {
    await this.deliver(this.apiService.post<Blob>(path, body, { responseType: 'blob' }), true);
  }

  downloadOuterLink({ file_url }: { file_url: string }): void {
    if (window.mobile) window.mobile.linkHandler.openBrowser(file_url);
    else window.open(file_url, '_blank', 'noopener');
  }

  private request(path: string, { params }: PrintOptions): Observable<Blob> {
    return this.apiService.get<Blob>(path, { params, responseType: 'blob' });
  }

  private async deliver(request: Observable<Blob>, isPrinted: boolean): Promise<void> {
    // Browsers allow a new tab only at once, while the click is being handled.
    const tab = window.open('/waiting', '_blank');
    let address: string | undefined;
    try {
      address = await this.getAddress(request);
    } finally {
      const isShown = address && (isPrinted || !isLocal(address));
      if (tab && isShown) tab.location.replace(address!);
      else {
        tab?.close();
        if (address) save(address);
      }
    }
  }

  /** The host answers with the file itself or, asked for `file_url`, with its address. */
  private async getAddress(request: Observable<Blob>): Promise<string | undefined> {
    try {
      const answer = await firstValueFrom(request);
      if (!answer.type.includes('json')) return URL.createObjectURL(answer);
      return safeAddress(JSON.parse(await answer.text()).file_url);
    } catch (error) {
      // The interceptors have told the user.
      if (error instanceof HttpErrorResponse) return undefined;
      throw error;
    }
  }
}

const isLocal = (address: string) => address.startsWith('blob:');

function save(address: string): void {
  const link = Object.assign(document.createElement('a'), { href: address, download: '', target: '_blank', rel: 'noopener' });
  link.click();
}
