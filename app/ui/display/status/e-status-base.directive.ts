import { Directive } from '@angular/core';

/** What all status marks have in common. */
@Directive({ selector: '[eStatusBase]', host: { class: 'l-status', 'data-test': 'status' } })
export class EStatusBaseDirective {}
