import { NgModule } from '@angular/core';
import {
  CardAdditionalInfoDirective,
  CardAvatarDirective,
  CardDescriptionDirective,
  CardExtraContentDirective,
  CardFooterDirective,
  CardHeaderLeftDirective,
  CardHeaderRightDirective,
  CardLinkDirective,
  CardTitleDirective,
  CardTitleGroupDirective,
} from './card-slots';
import { CardComponent } from './card.component';

const pieces = [
  CardAdditionalInfoDirective,
  CardAvatarDirective,
  CardComponent,
  CardDescriptionDirective,
  CardExtraContentDirective,
  CardFooterDirective,
  CardHeaderLeftDirective,
  CardHeaderRightDirective,
  CardLinkDirective,
  CardTitleDirective,
  CardTitleGroupDirective,
];

/** What the template of a card is made of. */
@NgModule({ imports: pieces, exports: pieces })
export class CardModule {}
