/*
 * Gives the parts of an avatar with text their classes, and loads `avatar.css`, as a directive
 * can't bring styles. Each part works as an element or as an attribute. The outer class alone
 * starts with `m-`, so it differs from its selector.
 */
import { Directive } from '@angular/core';
import './avatar.css';

/** An avatar beside lines of text, as in the cells of a table. */
@Directive({ selector: 'avatar-profile-info, [avatarProfileInfo]', host: { class: 'm-avatar-profile-info' } })
export class AvatarProfileInfoDirective {}

@Directive({ selector: 'avatar-profile-info-wrap, [avatarProfileInfoWrap]', host: { class: 'avatar-profile-info-wrap' } })
export class AvatarProfileInfoWrapDirective {}

@Directive({ selector: 'avatar-profile-info-text, [avatarProfileInfoText]', host: { class: 'avatar-profile-info-text' } })
export class AvatarProfileInfoTextDirective {}

@Directive({ selector: 'avatar-profile-info-subtitle, [avatarProfileInfoSubtitle]', host: { class: 'avatar-profile-info-subtitle' } })
export class AvatarProfileInfoSubtitleDirective {}
