/*
 * Draws the figures of a page so that they agree with one another and with those given. Later
 * figures are worked out from earlier ones, so the assignments must keep their order.
 */
import type { Pagination } from '@app/core/http/json-api.service';
import { SampleModel } from './sample-model';
import { SampleRandom } from './sample-random';

export class PaginationSample extends SampleModel implements Pagination {
  total_pages: number;
  current_page: number;
  per_page: number;
  count: number;
  total: number;

  constructor(given: Partial<Pagination> = {}) {
    super();
    this.total_pages = given.total_pages ?? SampleRandom.number(1, 10);
    this.current_page = given.current_page ?? SampleRandom.number(1, this.total_pages);
    this.per_page = given.per_page ?? SampleRandom.number(10, 20);
    this.count = given.count ?? this.per_page;
    // Leaves at least one item on the last page: 3 pages of 10 give a total of 21 to 30.
    this.total = given.total ?? this.total_pages * this.per_page - SampleRandom.number(0, this.per_page - 1);
  }

  setAsEmpty(): this {
    // per_page and count stay as they were.
    this.updateSelf({ current_page: 1, total_pages: 1, total: 0 });
    return this;
  }
}
