/*
 * Builds the form groups for the sections of a listing, filled from a listing or empty when none
 * is given. The section components bind to the control names used here, so a renamed control
 * breaks its component. The larger forms take over the controls of the smaller ones, which keeps
 * the validation of a field in one place.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { toggleRequired } from '@app/ui/forms/model/toggle-required';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { Listing } from '../api/listing';

type Source = Partial<Listing>;

const required = Validators.required;
const list = <Item>(items?: Item[]) => new FormControl(items ?? [], { nonNullable: true });
/**
 * `Validators.required` also rejects an empty array, so at least one item must be chosen.
 */
const filledList = <Item>(items?: Item[]) => new FormControl(items ?? [], { nonNullable: true, validators: required });

/** What the kind of home doesn't have is no longer required once the fields are drawn. */
export const basicAmenitiesForm = ({ parking_type, laundry_type, air_conditioning_type }: Source = {}) =>
  new FormGroup({
    parking_type: new FormControl(parking_type, required),
    laundry_type: new FormControl(laundry_type, required),
    air_conditioning_type: new FormControl(air_conditioning_type, required),
  });

export const amenitiesForm = ({ amenities, custom_amenities }: Source = {}) =>
  new FormGroup({ amenities: list(amenities), custom_amenities: list(custom_amenities) });

export const featuresForm = ({ features, custom_features }: Source = {}) =>
  new FormGroup({ features: filledList(features), custom_features: list(custom_features) });

export const photosForm = ({ avatar, gallery }: Source = {}) =>
  new FormGroup({ avatar: new FormControl(avatar, required), gallery: filledList(gallery) });

export const descriptionForm = ({ description }: Source = {}) => new FormGroup({ description: new FormControl(description) });

export const videoForm = ({ video_tour_link }: Source = {}) =>
  new FormGroup({ video_tour_link: new FormControl(video_tour_link, FormValidators.youtube) });

/**
 * Zero is allowed, and so is an empty field, since `min` passes over null.
 */
const noLess = Validators.min(0);

/** Of whoever allows pets. */
export const petsForm = ({ pets, pets_deposit, pets_fee, pets_policy }: Source = {}) =>
  new FormGroup({
    pets: filledList(pets),
    pets_deposit: new FormControl(pets_deposit, noLess),
    pets_fee: new FormControl(pets_fee, noLess),
    pets_policy: new FormControl(pets_policy, Validators.maxLength(1000)),
  });

/** With the question whether there may be any, which the wizard asks before. After a no, nothing is left of the rest. */
export const petPolicyForm = (listing: Source = {}) => {
  // The controls themselves move into the new group, validators included; the group that
  // `petsForm` built is dropped.
  const { pets, ...others } = petsForm(listing).controls;
  // An unanswered question counts as no.
  const pets_allowed = new FormControl(!!listing.pets_allowed, { nonNullable: true });
  const form = new FormGroup({ pets_allowed, pets, ...others });
  // The subscription below doesn't fire for the starting value, so the rule is set by hand first.
  // Otherwise a listing without pets would be invalid for its empty list.
  toggleRequired(pets, pets_allowed.value);
  pets_allowed.valueChanges.subscribe((isAllowed) => {
    toggleRequired(pets, isAllowed);
    // Comes after the rule is lifted, as the emptied list would break it. The patch leaves
    // `pets_allowed` out, so it doesn't set off this subscription again. Example: pets `['cat']`
    // with a fee of 25 become `[]` and null.
    if (!isAllowed) form.patchValue({ pets: [], pets_deposit: null, pets_fee: null, pets_policy: null });
  });
  return form;
};

/** Both, as the wizard asks for them. */
export const marketingForm = (listing: Source = {}) =>
  new FormGroup({ ...descriptionForm(listing).controls, ...videoForm(listing).controls });
