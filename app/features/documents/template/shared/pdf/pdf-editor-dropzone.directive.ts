/*
 * Turns pointer and key events on the pages into changes of the elements in DocumentEditorState. A
 * drag runs through hold, carry and drop, which share held; a resize commits once at its end.
 * Drops and inserts meet in put, which stores the element and focuses its field, and that focus
 * makes it the active one. The DOM measures in pixels and elements in points, so measured
 * distances are divided by the editor's scale. The pages in the DOM and those of PdfEditorService
 * have to be in the same order, as page_number minus one is the index into both.
 */
import { DestroyRef, Directive, ElementRef, Injector, NgZone, afterNextRender, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type interact from 'interactjs';
import { type DocumentElement, type DocumentElementType } from '../../api/document-element';
import { type FieldBox, type FieldSize, boxOf, positionOf } from '../../api/field-position';
import { DocumentEditorService } from '../editor/document-editor.service';
import { DocumentEditorState } from '../editor/document-editor.state';
import { DocumentElementDomService } from '../elements/document-element-dom.service';
import { DocumentElementHelper } from '../elements/document-element.helper';
import type { FieldSource } from '../plugins/document-field';
import { movedBy, placeUnder, resizedBy } from './field-geometry';
import { PdfEditorService } from './pdf-editor.service';

/**
 * The copies made by draw have this tag too, but hang on the body, so searches from the host do
 * not find them.
 */
const FIELD = 'pdf-field';
const CARD = '[data-fields=pdf] [data-name]';

/** In points: with the arrow keys, and with Shift. */
const [STEP, SMALL_STEP] = [10, 1];
/**
 * Directions that press multiplies by a step. Up is negative because top grows downwards; other
 * keys give undefined.
 */
const ARROWS: Partial<Record<string, readonly [right: number, down: number]>> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

type Interactable = ReturnType<typeof interact>;

/**
 * What is used of interact's events. The coordinates ending in 0 are those where the gesture
 * began.
 */
interface Move {
  readonly target: HTMLElement;
  readonly clientX: number;
  readonly clientY: number;
  readonly clientX0: number;
  readonly clientY0: number;
}

/** On its way over the pages. */
interface Held {
  readonly element: DocumentElement;
  /** What the pointer holds. It lies above the whole page, so that scrolling leaves it there. */
  readonly copy: HTMLElement;
  /** Where it was taken, from the corner of the window. */
  readonly left: number;
  readonly top: number;
}

/** Lets fields be put on the pages of the editor, moved, resized and filled in, by mouse and by keyboard. */
@Directive({
  selector: '[pdfEditorDropzone]',
  host: {
    '(click)': 'sign($event)',
    '(dblclick)': 'write($event)',
    '(focusin)': 'select($event)',
    '(focusout)': 'stopWriting($event)',
    '(input)': 'type($event)',
    '(keydown)': 'press($event)',
    '(pointerdown)': 'leave($event)',
  },
})
export class PdfEditorDropzoneDirective {
  private readonly dom = inject(DocumentElementDomService);
  private readonly documentEditorService = inject(DocumentEditorService);
  private readonly editorService = inject(PdfEditorService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly state = inject(DocumentEditorState);
  private readonly isStaff = inject(UserService).isAdmin();
  /**
   * Set from hold to drop. The steps in between rely on it without a check.
   */
  private held?: Held;

  constructor() {
    const [destroyRef, zone] = [inject(DestroyRef), inject(NgZone)];
    // Lets code that knows just the state insert and remove fields here. What is active is read at
    // the moment of the call.
    this.state.insert = (source) => this.insert(source);
    this.state.remove = () => this.remove(this.state.activeElement());
    // Outside the zone, so that the many pointer moves of a drag do not each start change
    // detection.
    void zone.runOutsideAngular(async () => {
      const { default: interact } = await import('interactjs');
      // The directive may be gone before the import resolves; listeners would then be set up for a
      // host that no longer exists.
      if (destroyRef.destroyed) return;
      const context = this.host;
      // The order counts: the first entry, the placed fields, is also made resizable below. Its
      // selector leaves out locked fields, and those being written in, where dragging has to
      // select text.
      const fields = [interact(`${FIELD}:not(.is-locked, .is-editable)`, { context }), interact(CARD, { context })];
      for (const each of fields) this.letMove(each);
      this.letResize(fields[0]!);
      destroyRef.onDestroy(() => {
        fields.forEach((each) => each.unset());
        // Destroyed in the middle of a drag, the host would leave the copy behind on the body.
        this.held?.copy.remove();
      });
    });
  }

  private letMove(fields: Interactable): void {
    const listeners = {
      start: (event: Move) => {
        // Looked up when a drag starts, as the scrolling container may not be rendered yet when
        // the listeners are set.
        fields.draggable({ autoScroll: { container: this.window, margin: 20 } });
        this.hold(event);
      },
      move: (event: Move) => this.carry(event),
      end: () => this.drop(),
    };
    fields.draggable({ listeners });
  }

  private letResize(fields: Interactable): void {
    // The latest result of the gesture. Until the end just the styles change, so the state gets
    // one update per resize, and none if the pointer did not move.
    let resized: DocumentElement | undefined;
    const listeners = {
      start: () => (resized = undefined),
      move: ({ target, clientX, clientY, clientX0, clientY0, edges }: Move & { edges: { right?: boolean; bottom?: boolean } }) => {
        const element = this.state.element(target.dataset['token'])!;
        // Measured from the start of the gesture, which fits the stored box, since that stays
        // unchanged until the end. At a scale of 1.5, 60 pixels are 40 points.
        const [right, down] = [clientX - clientX0, clientY - clientY0].map((distance) => distance / this.editorService.scale());
        // An edge that is not pulled counts as 0. For a signature pulled by its lower edge,
        // resizedBy depends on that 0 to derive the width from the height.
        const box = resizedBy(element.field_key, boxOf(element), edges.right ? right! : 0, edges.bottom ? down! : 0, this.pageOf(element));
        Object.assign(target.style, { width: `${box.width}px`, height: `${box.height}px` });
        resized = { ...element, ...positionOf(box) };
      },
      end: () => resized && this.state.updateElement(resized.token, resized),
    };
    fields.resizable({ edges: { right: '.resize-right', bottom: '.resize-bottom' }, listeners });
  }

  /**
   * A token known to the state means a placed field; otherwise a new element is created from the
   * card's name and type. That one enters the state in drop, so a drag that ends nowhere adds
   * nothing.
   */
  private hold({ target, clientX0, clientY0 }: Move): void {
    const placed = this.state.element(target.dataset['token']);
    const element = placed ?? this.create({ key: target.dataset['name']!, type: target.dataset['type'] as DocumentElementType });
    const copy = this.draw(element);
    const { width, height } = copy.getBoundingClientRect();
    // A card's copy is centered on the pointer: 90 pixels wide and taken at 300, it begins at 255.
    // A placed field keeps its corner.
    const corner = placed ? target.getBoundingClientRect() : { left: clientX0 - width / 2, top: clientY0 - height / 2 };
    // Offsets from the pointer, not positions: a field at 200 taken at 230 gives -30, and with the
    // pointer at 300 the copy lies at 270.
    this.held = { element, copy, left: corner.left - clientX0, top: corner.top - clientY0 };
    if (placed) target.classList.add('is-held');
  }

  /**
   * Over an edge neither mark is set: the copy is not outside, and no page is active.
   */
  private carry({ clientX, clientY }: Move): void {
    const { copy, left, top } = this.held!;
    Object.assign(copy.style, { left: `${left + clientX}px`, top: `${top + clientY}px` });
    const place = this.placeUnder(copy);
    copy.classList.toggle('is-outside', place === 'off');
    this.pages.forEach((page, index) => page.classList.toggle('is-active', index === place));
  }

  /**
   * A page takes the field, and beside the pages it is removed. Over an edge nothing is stored, so
   * a placed field stays where it was and a new one is dropped.
   */
  private drop(): void {
    const { copy, element } = this.held!;
    const place = this.placeUnder(copy);
    if (typeof place === 'number') {
      // Both are measured in the window while the copy still exists. At a scale of 2, a copy 200
      // pixels right of the page's edge lies at 100 points.
      const [page, own] = [this.pages[place]!, copy].map((each) => each.getBoundingClientRect());
      const scale = this.editorService.scale();
      const [left, top] = [(own!.left - page!.left) / scale, (own!.top - page!.top) / scale];
      const placed = { ...element, page_number: place + 1 };
      // Moving by 0 just clamps. It is needed because placeUnder accepts a field slightly over the
      // edge: a left of -4 becomes 0.
      this.put(placed, movedBy({ ...boxOf(element), left, top }, 0, 0, this.pageOf(placed)));
    } else if (place === 'off') {
      this.remove(element);
    }
    this.held = undefined;
    copy.remove();
    for (const marked of this.host.querySelectorAll('.is-held, .dropzone-page.is-active')) marked.classList.remove('is-held', 'is-active');
  }

  /** Into the middle of what is in sight of the page, and beside what was put there before. */
  private insert(source: FieldSource): void {
    const number = this.editorService.activePage();
    const page = this.pages[number - 1];
    // The pages may not be rendered yet; then nothing is inserted.
    if (!page) return;
    const element = { ...this.create(source), page_number: number };
    const scale = this.editorService.scale();
    const [shown, window] = [page, this.window].map((each) => each.getBoundingClientRect());
    // The window of the pages may reach further than the screen.
    const [top, bottom] = [Math.max(shown!.top, window!.top, 0), Math.min(shown!.bottom, window!.bottom, innerHeight)];
    const [left, right] = [Math.max(shown!.left, window!.left), Math.min(shown!.right, window!.right)];
    // The middle of the visible part becomes points of the page. With the page at 100 and 100 to
    // 700 in sight, the middle is 400; at a scale of 1.5 that is 200 points, and a field 60 wide
    // begins at 170.
    const { width, height } = boxOf(element);
    let box = {
      width,
      height,
      left: ((left + right) / 2 - shown!.left) / scale - width / 2,
      top: ((top + bottom) / 2 - shown!.top) / scale,
    };
    const taken = new Set(this.state.elements().map((other) => `${other.page_number} ${Math.round(boxOf(other).top)}`));
    // Steps down by its own height and 10 points: if 100 is taken, a field 22 high tries 132. Just
    // the tops on this page are compared, wherever those fields lie across it. The clamp
    // afterwards keeps the result on the page.
    while (taken.has(`${number} ${Math.round(box.top)}`)) box = { ...box, top: box.top + height + STEP };
    this.put(element, movedBy(box, 0, 0, this.pageOf(element)));
  }

  private create({ key, type }: FieldSource): DocumentElement {
    const element = DocumentElementHelper.toElement({ token: crypto.randomUUID(), name: key, type });
    // A smallest size, where the key has one, becomes the size of the new element. Without one the
    // spread adds nothing and the size is measured below.
    const sized = { ...this.documentEditorService.withAssignee(element), ...DocumentElementHelper.getMinSize(key) };
    if (sized.width) return sized;
    // Its label says how much room it takes.
    const copy = this.draw(sized);
    const { width, height } = copy.getBoundingClientRect();
    copy.remove();
    // The copy is drawn scaled, so its pixels are divided back: 121 by 33 at a scale of 1.5 give
    // 81 by 22 points.
    const scale = this.editorService.scale();
    // Half a point too little would take a second line.
    return { ...sized, width: Math.ceil(width / scale), height: Math.round(height / scale) };
  }

  /**
   * Appends the copy to the body, as it has no measurable size before. Whoever calls this has to
   * remove it: create does so at once, a drag in drop.
   */
  private draw(element: DocumentElement): HTMLElement {
    const copy = document.createElement(FIELD);
    const content = document.createElement('span');
    content.className = 'js-card-wrap';
    this.dom.redraw(content, element);
    copy.className = 'custom-card is-copy';
    const isAutofill = DocumentElementHelper.isAutofill(element.type);
    copy.classList.toggle('is-autofill', isAutofill);
    const bin = document.createElement('i');
    bin.className = 'ri-delete-bin-line';
    copy.append(content, bin);
    const { width, height } = boxOf(element);
    // Autofill fields get no fixed size here, so that their label determines it.
    if (!isAutofill) Object.assign(copy.style, { width: `${width}px`, height: `${height}px` });
    // Laid out in points and scaled as a whole, to appear as large as on the page.
    copy.style.scale = String(this.editorService.scale());
    this.dom.changeElementAssigneeTooltip(copy, element);
    document.body.append(copy);
    return copy;
  }

  private put(element: DocumentElement, box: FieldBox): void {
    const { token } = element;
    const placed = { ...element, ...positionOf(box) };
    if (this.state.element(token)) this.state.updateElement(token, placed);
    else this.state.addElement(placed);
    // A new field has no DOM node until the next render, so focusing waits for it. The injector is
    // passed because this runs outside an injection context.
    afterNextRender(() => this.find(token)?.focus({ preventScroll: true }), { injector: this.injector });
  }

  private remove(element: DocumentElement | undefined): void {
    // Callers may pass nothing, or an element that was never placed, as drop does with a card let
    // go beside the pages.
    if (!element || !this.state.element(element.token)) return;
    this.state.removeElement(element.token);
    // The field that may have had the focus is gone; the pages take it over.
    this.window.focus({ preventScroll: true });
  }

  protected press(event: KeyboardEvent): void {
    const field = (event.target as HTMLElement).closest<HTMLElement>(FIELD);
    const element = this.state.element(field?.dataset['token']);
    if (!field || !element) return;
    // Events from inside the field come from its text. There arrows, Delete and Backspace belong
    // to the writing, and just Enter and Escape are handled, both going back to the field.
    const isWriting = event.target !== field;
    const arrow = isWriting ? undefined : ARROWS[event.key];
    if (event.key === 'Enter' || event.key === 'Escape') {
      if (isWriting) field.focus();
      else if (event.key === 'Enter') this.write(event);
      else this.documentEditorService.closeElementSettings();
    } else if (isWriting || !this.mayMove(element)) {
      return;
    } else if (arrow) {
      // Shift with the left arrow gives -1 point, without Shift -10.
      const [right, down] = arrow.map((direction) => direction * (event.shiftKey ? SMALL_STEP : STEP));
      this.state.updateElement(element.token, positionOf(movedBy(boxOf(element), right!, down!, this.pageOf(element))));
    } else if (event.key === 'Delete' || event.key === 'Backspace') {
      this.remove(element);
    } else {
      return;
    }
    // Reached by handled keys alone, so an arrow does not scroll the pages as well. The returns
    // above leave other keys to the browser.
    event.preventDefault();
  }

  /**
   * Focus events of the text inside bubble as focusin, so writing in a field selects it too.
   */
  protected select({ target }: Event): void {
    const field = (target as HTMLElement).closest<HTMLElement>(FIELD);
    if (field) this.state.setActiveElement(field.dataset['token']);
  }

  protected sign({ target }: Event): void {
    this.documentEditorService.askToSign((target as HTMLElement).closest<HTMLElement>(FIELD)?.dataset['token']);
  }

  /** A click beside the fields closes their settings. */
  protected leave({ target }: Event): void {
    // Presses elsewhere in the host, such as on the cards, leave the settings open.
    const isBeside = !(target as HTMLElement).closest(FIELD) && !!(target as HTMLElement).closest('.pdf-pages');
    if (isBeside) this.documentEditorService.closeElementSettings();
  }

  protected write({ target }: Event): void {
    const field = (target as HTMLElement).closest<HTMLElement>(FIELD);
    const text = field?.querySelector('textarea');
    if (!text) return;
    // This class takes the field out of the selector for dragging, until stopWriting removes it
    // when the text loses focus.
    field!.classList.add('is-editable');
    text.focus();
  }

  protected stopWriting({ target }: Event): void {
    if (target instanceof HTMLTextAreaElement) target.closest(FIELD)?.classList.remove('is-editable');
  }

  protected type({ target }: Event): void {
    const token = (target as HTMLElement).closest<HTMLElement>(FIELD)?.dataset['token'];
    if (token) this.documentEditorService.fillIn(token, (target as HTMLTextAreaElement).value);
  }

  /**
   * Asked for the keyboard; dragging and resizing go by the class is-locked instead.
   */
  private mayMove({ is_locked }: DocumentElement): boolean {
    return !is_locked || this.isStaff;
  }

  private placeUnder(copy: HTMLElement): ReturnType<typeof placeUnder> {
    const pages = this.pages.map((page) => page.getBoundingClientRect());
    return placeUnder(copy.getBoundingClientRect(), pages, this.window.getBoundingClientRect());
  }

  /**
   * Needs loaded pages and a page_number from 1 on, which is why drop and insert set the number
   * first.
   */
  private pageOf({ page_number }: DocumentElement): FieldSize {
    return this.editorService.pages()![page_number! - 1]!;
  }

  private find(token: string): HTMLElement | undefined {
    return [...this.host.querySelectorAll<HTMLElement>(FIELD)].find(({ dataset }) => dataset['token'] === token);
  }

  /**
   * Queried anew on each access, in document order, on which the indices rest.
   */
  private get pages(): HTMLElement[] {
    return [...this.host.querySelectorAll<HTMLElement>('.dropzone-page')];
  }

  /**
   * The scrolling container of the pages, not the browser's window.
   */
  private get window(): HTMLElement {
    return this.host.querySelector<HTMLElement>('.pdf-pages')!;
  }
}
