/*
 * Keeps the feed's address in one place; Main must stay declared above List, which copies it.
 */
import { BaseRoute } from '@app/core/links/base-route';

export class FeedRoute extends BaseRoute {
  static readonly Main = '/feed';
  static readonly List = FeedRoute.Main;
}
