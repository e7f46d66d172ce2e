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

/** What the template of a card is made of. */
@NgModule({
  imports: [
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
  ],
  exports: [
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
  ],
})
export class CardModule {}
