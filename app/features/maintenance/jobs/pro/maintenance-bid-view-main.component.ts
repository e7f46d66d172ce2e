/*
 * Presents the job itself: pictures, number, title, category, place and description. All of it is
 * read from the maintenance request inside the bid, which the template takes once as job. The
 * gallery appears if there are images or a video, so a video alone is enough; with neither, a
 * short note stands in its place. The description passes through two pipes in a fixed order, first
 * removing HTML tags and then viewholder, before see-more gets the result.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { MediaGalleryComponent } from '@app/ui/media/media-gallery.component';
import { RemoveHtmlTagsPipe } from '@app/ui/services/text/remove-html-tags.pipe';
import { SeeMoreComponent } from '@app/ui/services/text/see-more.component';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import type { MaintenanceBid } from '../api/maintenance-bid';

/** What is to be done, and in which town. */
@Component({
  selector: 'maintenance-bid-view-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, MediaGalleryComponent, RemoveHtmlTagsPipe, SeeMoreComponent, ViewholderPipe],
  template: `
    @let job = request();
    <div data-test="workorders-gallery">
      @if (job.gallery.length || job.video) {
        <media-gallery class="is-strip" [images]="job.gallery" [video]="job.video" />
      } @else {
        <p class="stub"><i aria-hidden="true" class="ri-image-line"></i><ng-container i18n>Not added</ng-container></p>
      }
    </div>
    <div class="head">
      <span data-test="maintenance-number" i18n>No. {{ job.original_id }}</span>
      <h2 data-test="maintenance-title">{{ job.title }}</h2>
      <badge data-test="category"><i aria-hidden="true" class="ri-drop-line"></i> {{ job.meta.category_full_name }}</badge>
    </div>
    <section>
      <h3 i18n>Property</h3>
      <p>
        <i aria-hidden="true" class="ri-home-4-line"></i><span data-test="property-name-view">{{ job.property.cityAddress }}</span>
      </p>
    </section>
    <section>
      <h3 data-test="description-title" i18n>Description</h3>
      <see-more data-test="maintenance-view-description" [text]="job.text | removeHTMLTags | viewholder" />
    </section>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    media-gallery {
      --gallery-columns: 3;
    }

    .head {
      display: grid;
      gap: var(--space-1);
      justify-items: start;
      overflow-wrap: anywhere;
    }

    .head > span,
    .stub {
      color: var(--muted);
      font-size: var(--text-sm);
    }

    badge {
      height: auto;
      white-space: normal;
    }

    h2 {
      font-size: var(--text-xl);
    }

    h3 {
      margin-bottom: 2px;
      color: var(--muted);
      font-size: var(--text-sm);
      font-weight: 400;
    }

    p {
      display: flex;
      gap: var(--space-2);
      margin: 0;
      color: var(--ink);
    }
  `,
})
export class MaintenanceBidViewMainComponent {
  /**
   * The whole bid comes in, although only its maintenance_request is read; the offer and the dates
   * are left to maintenance-bid-view-general-info.
   */
  readonly bid = input.required<MaintenanceBid>();

  /**
   * Not guarded: a bid without its maintenance_request would fail at the first read of
   * job.gallery. The parent renders this component only once a record is loaded.
   */
  protected readonly request = computed(() => this.bid().maintenance_request);
}
