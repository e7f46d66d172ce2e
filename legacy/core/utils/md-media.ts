/*
 * Answers whether a media query matches, and keeps the answer by the text of the query. The first
 * question reads it from the window and starts a change listener; later ones read the map, which
 * the listener updates within a digest so that templates see the new value.
 */
import type { IRootScopeService } from 'angular';
import { bind } from '../bind';
import { EmitterEvent } from '../model/emitter-event';
import type { EmitterService } from './emitter.service';

const QUERIES: Record<string, string> = {
  xs: '(max-width: 480px)',
  sm: '(max-width: 768px)',
  md: '(max-width: 992px)',
  lg: '(max-width: 1200px)',
  'xs-max': '(max-width: 767.98px)',
  'sm-max': '(max-width: 991px)',
  'md-max': '(max-width: 1199px)',
  small: '(min-width: 576px)',
  medium: '(min-width: 768px)',
  large: '(min-width: 1200px)',
  landscape: '(orientation: landscape)',
  portrait: '(orientation: portrait)',
  print: 'print',
};

/** Whether the window meets a media query, for legacy templates: they are drawn again when that changes. */
export class MdMedia {
  private readonly results = new Map<string, boolean>();

  constructor(
    private readonly $rootScope: IRootScopeService,
    private readonly $window: Window,
    private readonly emitterService: EmitterService,
  ) {}

  @bind
  $mdMedia(name: string): boolean {
    const query = QUERIES[name] ?? (name.startsWith('(') ? name : `(${name})`);
    // A stored false is an answer too: with || it would add another listener whenever a template
    // asks again.
    return this.results.get(query) ?? this.watch(query);
  }

  private watch(query: string): boolean {
    const list = this.$window.matchMedia(query);
    this.results.set(query, list.matches);
    list.addEventListener('change', ({ matches }) => {
      // While subscribers run, the map still holds the former answer; the new one travels in the
      // event.
      this.emitterService.publish(EmitterEvent.mediaMatches, { matches });
      this.$rootScope.$evalAsync(() => this.results.set(query, matches));
    });
    return list.matches;
  }
}

export function mdMediaFactory($rootScope: IRootScopeService, $window: Window, emitterService: EmitterService): MdMedia {
  return new MdMedia($rootScope, $window, emitterService);
}
mdMediaFactory.$inject = ['$rootScope', '$window', 'EmitterService'];
