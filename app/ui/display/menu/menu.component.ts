import {
  type OverlayRef,
  type PositionStrategy,
  createFlexibleConnectedPositionStrategy,
  createGlobalPositionStrategy,
  createOverlayRef,
  createRepositionScrollStrategy,
} from '@angular/cdk/overlay';
import { TemplatePortal } from '@angular/cdk/portal';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  type OnDestroy,
  type TemplateRef,
  ViewContainerRef,
  ViewEncapsulation,
  booleanAttribute,
  effect,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { nameRegion } from '../../services/name-region';
import { MediaService } from '../../services/viewport/media.service';
import { ENTRY, MenuContentComponent, type MenuType } from './menu-content.component';
import { type MenuPosition, menuPlaces } from './menu-places';
import { chooseNatively, hasNativeMenu } from './native-menu';

/** Actions behind a trigger. They drop down from it, on a phone they come from below, and its apps show them in their own way. */
@Component({
  selector: 'menu',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  host: {
    class: 'menu',
    // A list to the browser, which it is not.
    role: 'group',
    '[class.disabled]': 'isDisabled()',
    '[attr.aria-disabled]': 'isDisabled() || null',
    '(click)': 'onTriggerClick()',
    '(keydown)': 'onTriggerKeydown($event)',
  },
  imports: [MenuContentComponent],
  templateUrl: './menu.component.html',
  styleUrls: ['./menu.component.css', '../animations.css'],
})
export class MenuComponent implements OnDestroy {
  readonly type = input<MenuType>('default');
  readonly position = input<MenuPosition>('bottom');
  /** The edge that panel and trigger share. The dots at the end of a row or a card share theirs. */
  readonly align = input<'start' | 'end'>();
  readonly isDisabled = input(false, { transform: booleanAttribute });
  /** Drops down on phones too. */
  readonly menuNoApp = input(false, { transform: booleanAttribute });
  readonly isActive = output<boolean>();
  /** Its entries can be made now. */
  readonly opening = output<void>();

  private readonly injector = inject(Injector);
  private readonly views = inject(ViewContainerRef);
  private readonly mediaService = inject(MediaService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly content = viewChild.required<TemplateRef<unknown>>('content');
  private readonly isOpen = signal(false);
  private overlay?: OverlayRef;
  /** Where the focus was. It returns there from a menu that has no trigger of its own. */
  private focused?: HTMLElement | null;

  constructor() {
    effect(() => {
      const isOpen = this.isOpen();
      this.trigger?.setAttribute('aria-expanded', `${isOpen}`);
    });
  }

  /** At its trigger, or at the place of a click somewhere else. */
  async open(place?: { x: number; y: number }): Promise<void> {
    if (this.isOpen() || this.isDisabled()) return;
    this.opening.emit();
    const isNative = !this.menuNoApp() && hasNativeMenu() && (await chooseNatively(this.content()));
    if (!isNative) this.openPanel(place);
  }

  closeMenu(): void {
    if (!this.overlay?.hasAttached()) return;
    const { activeElement, body } = document;
    // A click beside the panel has taken the focus away already.
    const hasFocus = activeElement === body || this.overlay.overlayElement.contains(activeElement);
    this.overlay.detach();
    if (hasFocus) (this.trigger ?? this.focused)?.focus({ preventScroll: true });
  }

  ngOnDestroy(): void {
    this.overlay?.dispose();
  }

  protected onTriggerClick(): void {
    if (this.trigger?.matches('.disabled, :disabled, [aria-disabled=true]')) return;
    void this.open();
  }

  protected onTriggerKeydown(event: KeyboardEvent): void {
    const isPress = (event.key === 'Enter' || event.key === ' ') && !this.trigger?.matches('button');
    if (!isPress && event.key !== 'ArrowDown') return;
    event.preventDefault();
    this.onTriggerClick();
  }

  private openPanel(place?: { x: number; y: number }): void {
    const isSheet = this.mediaService.isMobile() && !this.menuNoApp();
    this.overlay?.dispose();
    this.focused = document.activeElement as HTMLElement | null;
    const overlay = createOverlayRef(this.injector, {
      positionStrategy: isSheet ? createGlobalPositionStrategy(this.injector).bottom() : this.placeAt(place),
      scrollStrategy: createRepositionScrollStrategy(this.injector),
      width: isSheet ? '100%' : undefined,
      usePopover: false,
      hasBackdrop: true,
      backdropClass: isSheet ? 'pkl-backdrop' : 'cdk-overlay-transparent-backdrop',
      panelClass: isSheet ? ['pkl-keystead', 'pkl-sheet', 'menu-sheet'] : undefined,
      disposeOnNavigation: true,
    });
    overlay.backdropClick().subscribe(() => this.closeMenu());
    overlay.keydownEvents().subscribe((event) => {
      const isEscape = event.key === 'Escape';
      if (isEscape) event.preventDefault();
      // With Tab, the user goes on from the trigger. In free content it leads to the next field.
      if (isEscape || (event.key === 'Tab' && (event.target as Element).matches(ENTRY))) this.closeMenu();
    });
    overlay.detachments().subscribe(() => {
      this.isOpen.set(false);
      this.isActive.emit(false);
    });
    overlay.attach(new TemplatePortal(this.content(), this.views));
    // A right click elsewhere is meant for what lies there.
    overlay.backdropElement?.addEventListener('contextmenu', (event) => {
      event.preventDefault();
      this.closeMenu();
      document.elementFromPoint(event.clientX, event.clientY)?.dispatchEvent(new MouseEvent('contextmenu', event));
    });
    this.overlay = overlay;
    this.isOpen.set(true);
    this.isActive.emit(true);
    const panel = overlay.overlayElement;
    const name = this.trigger?.ariaLabel || this.trigger?.textContent.trim() || $localize`Actions`;
    nameRegion(panel, name, panel.querySelector('[role=menu]') ? 'region' : 'dialog');
    (panel.querySelector<HTMLElement>(ENTRY) ?? panel.querySelector<HTMLElement>('.menu-content'))?.focus({
      preventScroll: true,
    });
  }

  private placeAt(place?: { x: number; y: number }): PositionStrategy {
    const areDots = !place && this.trigger?.matches('.menu-btn-icon');
    return createFlexibleConnectedPositionStrategy(this.injector, place ?? this.host)
      .withPositions(menuPlaces(this.position(), this.align() ?? (areDots ? 'end' : 'start')))
      .withFlexibleDimensions(false)
      .withViewportMargin(8)
      .withTransformOriginOn('.menu-content');
  }

  /** Looked up in the page, for it may come from the template of whoever uses a ready menu. */
  private get trigger(): HTMLElement | null {
    return this.host.querySelector<HTMLElement>('.menu-trigger-item');
  }
}
