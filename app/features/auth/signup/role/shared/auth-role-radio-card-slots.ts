/*
 * Marks the slots of a role card: directives without logic that match elements by name and give
 * them a class.
 */
import { Directive } from '@angular/core';

@Directive({ selector: 'auth-role-radio-card-badge', host: { class: 'auth-role-radio-card-badge' } })
export class AuthRoleRadioCardBadgeDirective {}

@Directive({ selector: 'auth-role-radio-card-info', host: { class: 'auth-role-radio-card-info' } })
export class AuthRoleRadioCardInfoDirective {}

/**
 * Announced as a second-level heading, because a custom element has no role of its own.
 */
@Directive({
  selector: 'auth-role-radio-card-subtitle',
  host: { class: 'auth-role-radio-card-subtitle', role: 'heading', 'aria-level': '2', 'data-test': 'radio-card-subtitle' },
})
export class AuthRoleRadioCardSubtitleDirective {}
