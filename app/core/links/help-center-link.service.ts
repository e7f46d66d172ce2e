import { Injectable } from '@angular/core';

/** Shared screens inject it, optionally, to link to the overview article of the area that shows them. */
export abstract class HelpLinkService {
  abstract readonly GENERAL_OVERVIEW: string;
}

@Injectable({ providedIn: 'root' })
export class HelpCenterLinkService extends HelpLinkService {
  readonly GENERAL_OVERVIEW = '/faq/question/193';
}
