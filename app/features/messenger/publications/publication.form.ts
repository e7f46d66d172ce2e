/*
 * Builds the form for writing a post, filled from an existing one or with defaults, and ties the
 * choice of a house to the checkbox for all houses.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { Publication } from '../api/publication';

/** A post is for one house, or for everybody. */
export class PublicationFormModel extends FormModel {
  override readonly formGroup;

  constructor(post?: Publication) {
    super();
    // An existing post without a property starts as one for all houses; a new post doesn't, and
    // allows comments.
    this.formGroup = new FormGroup({
      title: new FormControl(post?.title ?? '', { nonNullable: true, validators: [Validators.required, Validators.maxLength(200)] }),
      all_properties: new FormControl(!!post && !post.property, { nonNullable: true }),
      property_id: new FormControl(post?.property?.id ?? null, Validators.required),
      body: new FormControl(post?.body ?? '', { nonNullable: true, validators: Validators.required }),
      files: new FormControl<readonly StoredFile[]>(post?.files ?? [], { nonNullable: true }),
      is_allow_comments: new FormControl(post ? !!post.is_allow_comments : true, { nonNullable: true }),
    });
    const { all_properties } = this.formGroup.controls;
    const follow = () => this.toggleEnable('property_id', !all_properties.value);
    all_properties.valueChanges.subscribe(follow);
    // valueChanges is silent about the starting value, so the rule is applied once by hand. A
    // disabled control isn't validated, which lets a post for everybody pass without a
    // property_id.
    follow();
  }
}
