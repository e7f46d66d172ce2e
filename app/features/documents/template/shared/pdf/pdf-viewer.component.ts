/*
 * Opens a PDF, shows its pages in a scrolling window and keeps page number, scale and scroll
 * position in step. A new `fileUrl` closes the former file and opens the next, whose pages go into
 * the shared `PdfEditorService`. Scrolling sets the active page there, and the width of the window
 * sets the room for `Fit`. Whatever scrolls after a change of pages or scale waits for the next
 * render, when the pages have their new size.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type ElementRef,
  Injector,
  NgZone,
  TemplateRef,
  ViewEncapsulation,
  afterNextRender,
  contentChild,
  effect,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { FormsModule } from '@angular/forms';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { FormPageComponent } from '@app/ui/patterns/form/form-page.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { LoadingBarComponent } from '@app/ui/services/progress/loading-bar.component';
import { type PdfDocument, type PdfPage, openPdf } from './pdf-document';
import { PdfEditorScale, pdfEditorScaleI18n } from './pdf-editor-scale';
import { PdfEditorService } from './pdf-editor.service';
import { PdfSheetDirective } from './pdf-sheet.directive';

/** Above each page, in pixels. */
const GAP = 16;
/** Of a page, below which no thumb hits its fields, and how far beside them one may land. */
const [SMALL, REACH] = [0.8, 24];

/**
 * The pages of a PDF, in a window of their own. What lies on them comes as a template, which is measured in points:
 *
 *     <pdf-viewer [fileUrl]="file.file_url"><ng-template let-page>…</ng-template></pdf-viewer>
 */
@Component({
  selector: 'pdf-viewer',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The select in the bar shows no label.
  encapsulation: ViewEncapsulation.None,
  imports: [
    BtnIconDirective,
    FailurePlaceholderComponent,
    FormsModule,
    LoadingBarComponent,
    NgTemplateOutlet,
    PdfSheetDirective,
    PicklineSelectComponent,
  ],
  templateUrl: './pdf-viewer.component.html',
  styleUrl: './pdf-viewer.component.css',
})
export class PdfViewerComponent {
  readonly fileUrl = input.required<string>();
  /** Which one shows first. Another one comes into sight. */
  readonly selectedPage = input(1);

  protected readonly editorService = inject(PdfEditorService);
  protected readonly page = this.editorService.activePage;
  protected readonly fields = contentChild<TemplateRef<{ $implicit: PdfPage }>>(TemplateRef);
  protected readonly scales = Object.values(PdfEditorScale).map((key) => ({ key, value: pdfEditorScaleI18n[key] }));
  protected readonly hasFailed = signal(false);

  private readonly formPage = inject<FormPageComponent<unknown>>(FormPageComponent, { optional: true });
  private readonly recordPage = inject<RecordPage<unknown>>(RecordPage, { optional: true });
  private readonly window = viewChild<ElementRef<HTMLElement>>('window');
  private readonly zone = inject(NgZone);
  private readonly injector = inject(Injector);
  /**
   * The latest request, which is also its own ticket: a result counts while its promise is still
   * the one held here.
   */
  private opening?: Promise<PdfDocument>;

  constructor() {
    effect(() => void this.open(this.fileUrl()));
    effect((onCleanup) => {
      const window = this.window()?.nativeElement;
      if (window) onCleanup(this.zone.runOutsideAngular(() => this.watch(window)));
    });
    effect(() => {
      const number = this.selectedPage();
      // Reading `pages` makes this run again once a file has loaded. The elements of its pages are
      // there after the next render.
      if (this.editorService.pages()) afterNextRender(() => this.show(number), { injector: this.injector });
    });
    inject(DestroyRef).onDestroy(() => this.close());
  }

  /** The address of a file ends after a day: the record around it brings a new one. */
  protected openAnew(): void {
    // Needed beside the reload: if the record brings the same address, the effect on `fileUrl`
    // doesn't run. If it brings another, that effect opens it and this attempt is dropped.
    void this.open(this.fileUrl());
    (this.recordPage ?? this.formPage?.page())?.reload();
  }

  private async open(url: string): Promise<void> {
    this.close();
    const opening = (this.opening = openPdf(url));
    try {
      const { pages } = await opening;
      // Another file was asked for meanwhile, or the viewer is gone. `close` has already seen to
      // this one.
      if (this.opening !== opening) return;
      this.editorService.pages.set(pages);
    } catch (error) {
      if (this.opening !== opening) return;
      console.error(error);
      this.hasFailed.set(true);
    }
  }

  /** Brings a page into sight. */
  protected show(number: number): void {
    const window = this.window()!.nativeElement;
    window.scrollTo({ top: this.findPage(number).offsetTop - GAP });
  }

  protected onPageChange(field: HTMLInputElement): void {
    // With 3 pages both '2.6' and '99' lead to page 3. An empty field or '0' gives 0 and letters
    // give NaN, and these lead nowhere.
    const number = Math.round(Number(field.value));
    if (number >= 1) this.show(Math.min(number, this.editorService.pages()!.length));
    field.value = String(this.page());
  }

  /** What is read stays in sight. */
  protected onScaleChange(choice: PdfEditorScale): void {
    const { scale } = this.editorService;
    const window = this.window()!.nativeElement;
    const page = this.findPage(this.page());
    // In points, which don't depend on the scale: at scale 1 a scroll of 1000 with the page at 824
    // gives 176, and at scale 2 the window goes to 352 pixels below the new top of the page.
    const down = (window.scrollTop - page.offsetTop) / scale();
    // The share of the whole width at which the middle of the window lies.
    const across = (window.scrollLeft + window.clientWidth / 2) / window.scrollWidth;
    this.editorService.choice.set(choice);
    // Reads `offsetTop`, `scale` and `scrollWidth` when it runs, as they change with the choice.
    const restore = () =>
      window.scrollTo({ top: page.offsetTop + down * scale(), left: across * window.scrollWidth - window.clientWidth / 2 });
    afterNextRender(restore, { injector: this.injector });
  }

  /** On phones pages are as wide as the screen: a tap on a field, or near it, makes it large. */
  private comeCloser({ clientX, clientY }: MouseEvent): void {
    const { choice, scale } = this.editorService;
    // A page 612 points wide in a window of 390 pixels has a scale of (390 - 32) / 612, about
    // 0.58, and is enlarged. From 0.8 on, or with another choice than `Fit`, a tap changes nothing
    // here.
    if (choice() !== PdfEditorScale.Fit || scale() >= SMALL) return;
    const fields = [...this.window()!.nativeElement.querySelectorAll<HTMLElement>('[data-token]')].map((field) => {
      const { bottom, left, right, top } = field.getBoundingClientRect();
      // Below zero inside the field, otherwise the larger of the gaps across and down. A tap 10
      // pixels to the right of a field gives 10 and is within reach, but a field that was hit
      // itself comes before it.
      return { field, distance: Math.max(left - clientX, clientX - right, top - clientY, clientY - bottom) };
    });
    const [nearest] = fields.filter(({ distance }) => distance < REACH).sort((one, other) => one.distance - other.distance);
    if (!nearest) return;
    choice.set(PdfEditorScale.OneHundredFiftyPercent);
    // Waits for the render, as the field lies elsewhere at the new size. `preventScroll` keeps the
    // focus from shifting what was just centred.
    const lead = () => {
      nearest.field.scrollIntoView({ block: 'center', inline: 'center' });
      nearest.field.querySelector('textarea')?.focus({ preventScroll: true });
    };
    afterNextRender(lead, { injector: this.injector });
  }

  private findPage(number: number): HTMLElement {
    return this.window()!.nativeElement.querySelector<HTMLElement>(`[data-page="${number}"]`)!;
  }

  private watch(window: HTMLElement): () => void {
    // Calls back once soon after `observe`, which gives `room` its first value.
    const measure = new ResizeObserver(() => this.editorService.room.set(window.clientWidth));
    measure.observe(window);
    const follow = () => {
      const middle = window.scrollTop + window.clientHeight / 2;
      // The last page whose top isn't below the middle: with tops at 16 and 824, a middle of 800
      // means page 1 and one of 830 page 2. Without pages it is 1.
      const passed = [...window.querySelectorAll<HTMLElement>('.dropzone-page')].filter(({ offsetTop }) => offsetTop <= middle).at(-1);
      this.page.set(Number(passed?.dataset['page'] ?? 1));
    };
    window.addEventListener('scroll', follow, { passive: true });
    // Back into the zone, as `watch` is run outside of it.
    window.addEventListener('click', (event) => this.zone.run(() => this.comeCloser(event)));
    return () => measure.disconnect();
  }

  private close(): void {
    // A file that is still loading is closed as soon as it has opened. One that failed leaves
    // nothing to close.
    void this.opening?.then(
      (file) => file.close(),
      () => undefined,
    );
    // From here on a pending `open` finds that its promise is no longer held, and sets nothing.
    this.opening = undefined;
    this.editorService.pages.set(undefined);
    this.hasFailed.set(false);
  }
}
