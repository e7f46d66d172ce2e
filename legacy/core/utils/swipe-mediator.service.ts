import type { NgZone } from '@angular/core';
import type { DeviceService } from './device.service';

export type SwipeDirection = 'left' | 'right';

export interface SwipeHandler {
  id: number;
  /** It takes part while an element of the page matches. */
  selector: string;
  /** Answers swipes of the whole page. */
  global: boolean;
  /** -1 switches it off. */
  priority: number;
  direction: SwipeDirection[];
  onSwipe?: (event: TouchEvent) => void;
}

/** Decides which of several screens answers a swipe. */
export class SwipeMediatorService {
  static readonly $inject = ['DeviceService', 'NgZone'];

  private handlers: SwipeHandler[] = [];
  private lastId = 0;

  constructor(
    private readonly deviceService: Pick<DeviceService, 'isMobile'>,
    private readonly zone: Pick<NgZone, 'runOutsideAngular'>,
  ) {}

  register(settings: Partial<Omit<SwipeHandler, 'id'>>): number {
    const defaults = { selector: '.js-dashboard-container', global: true, priority: 1, direction: ['left', 'right'] as SwipeDirection[] };
    const id = ++this.lastId;
    this.handlers.push({ ...defaults, ...settings, id });
    return id;
  }

  unregister(id: number): void {
    this.handlers = this.handlers.filter((handler) => handler.id !== id);
  }

  /** Once the swipe that is being answered is over. */
  updatePriority(id: number, priority: number): void {
    this.zone.runOutsideAngular(() =>
      setTimeout(() => {
        const handler = this.handlers.find((each) => each.id === id);
        if (handler) handler.priority = priority;
      }),
    );
  }

  findActive(): SwipeHandler[] {
    return this.handlers.filter(({ selector }) => document.querySelector(selector));
  }

  /** Those with the highest priority. One that is not global keeps the page's swipes to itself. */
  getGlobalActive(direction?: SwipeDirection): SwipeHandler[] {
    return this.findHighest(direction).filter(({ global }) => global);
  }

  /** Whether this one answers. On a desk nobody swipes. */
  isActive(id: number, direction: SwipeDirection): boolean {
    return this.deviceService.isMobile && this.findHighest(direction)[0]?.id === id;
  }

  private findHighest(direction?: SwipeDirection): SwipeHandler[] {
    const active = this.findActive().filter((handler) => handler.priority !== -1 && (!direction || handler.direction.includes(direction)));
    const highest = Math.max(...active.map(({ priority }) => priority));
    return active.filter(({ priority }) => priority === highest);
  }
}
