import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { ApiService } from '@app/core/http/api.service';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { HomeRoute } from '@app/core/links/home-route';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { WayBack } from '@app/core/router/way-back';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { NotifyService } from '@app/ui/notify/notify.service';
import { PolicyEditorComponent } from '@app/ui/panels/policy-editor.component';
import { firstValueFrom, map } from 'rxjs';

interface LegalText {
  text1: string;
  updated_at: string;
}

/** A legal text of the chosen organization. */
@Component({
  selector: 'legal-text',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FailurePlaceholderComponent, PolicyEditorComponent],
  template: `
    @if (item.error()) {
      <failure-placeholder (retry)="item.reload()" />
    } @else if (item.value(); as legal) {
      <policy-editor [text]="legal.text1" [title]="page.title" (cancel)="wayBack.go(home)" (update)="save($event)" />
    } @else {
      <div aria-busy="true" class="skeleton-animation"></div>
    }
  `,
  styles: `
    .skeleton-animation {
      height: 420px;
      border-radius: var(--radius);
    }
  `,
})
export class LegalTextComponent {
  private readonly apiService = inject(ApiService);
  private readonly notifyService = inject(NotifyService);

  protected readonly home = HomeRoute.Main;
  protected readonly page = inject(HybridActivatedRoute).snapshot.data['legal'] as { endpoint: string; title: string };
  protected readonly wayBack = inject(WayBack);
  protected readonly item = rxResource({
    stream: () => this.apiService.get<{ item: LegalText }>(this.page.endpoint).pipe(map(({ item }) => item)),
  });

  constructor() {
    inject(BreadcrumbService).addCrumb(this.page.title);
  }

  /** What is typed stays in the editor when it can't be saved. */
  protected async save(text1: string): Promise<void> {
    const { updated_at } = this.item.value()!;
    const saved = await firstValueFrom(this.apiService.put<{ item: LegalText }>(this.page.endpoint, { text1, updated_at })).catch(
      (error: unknown) => ignoreFailedRequest(error),
    );
    if (!saved) return;
    this.item.set(saved.item);
    this.notifyService.success($localize`Changes have been saved`);
  }
}
