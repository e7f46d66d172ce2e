import { DestroyRef, Directive, ElementRef, NgZone, type OnInit, inject } from '@angular/core';
import { FileSourceBase } from './file-source-base';

type Dragged = DragEvent & { originalEvent?: DragEvent };

const dataOf = ({ dataTransfer, originalEvent }: Dragged): DataTransfer | null | undefined => dataTransfer ?? originalEvent?.dataTransfer;

/** An area onto which files are dragged. */
@Directive({ selector: '[gen2File2Drop]', host: { class: 'drop-area', '(drop)': 'drop($event)' } })
export class FileDropDirective extends FileSourceBase implements OnInit {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  private readonly destroyRef = inject(DestroyRef);
  private isDragging = false;

  /** A drag over the area is told every few milliseconds. */
  ngOnInit(): void {
    this.zone.runOutsideAngular(() => {
      this.element.addEventListener('dragover', (event) => this.enter(event));
      this.element.addEventListener('dragleave', (event) => this.leave(event));
      const isGone = new AbortController();
      window.addEventListener('dragover', (event) => refuseFiles(event), isGone);
      this.destroyRef.onDestroy(() => isGone.abort());
    });
  }

  protected drop(event: Dragged): void {
    if (!this.isDragging) return;
    this.endDrag();
    const data = dataOf(event);
    if (!data?.files.length || !Array.from(data.types).includes('Files')) return;
    stop(event);
    this.take(data.files);
  }

  private enter(event: Dragged): void {
    if (!dataOf(event)) return;
    stop(event);
    if (this.isDragging) return;
    this.isDragging = true;
    this.element.classList.add('drop-enter');
    this.element.setAttribute('dropValueText', $localize`Drop now`);
    this.zone.run(() => this.fileHoverStart.emit());
  }

  private leave(event: Dragged): void {
    // On its way over what the area holds, the file is still there.
    if (!this.isDragging || this.element.contains(event.relatedTarget as Node | null)) return;
    stop(event);
    this.zone.run(() => this.endDrag());
  }

  private endDrag(): void {
    this.isDragging = false;
    this.element.classList.remove('drop-enter');
    this.element.setAttribute('dropValueText', '');
    this.fileHoverEnd.emit();
  }
}

/** A file that misses the area would open in place of the page, and all that was entered there. */
function refuseFiles(event: DragEvent): void {
  if (event.defaultPrevented || !event.dataTransfer?.types.includes('Files')) return;
  event.preventDefault();
  event.dataTransfer.dropEffect = 'none';
}

function stop(event: Event): void {
  event.preventDefault();
  event.stopPropagation();
}
