import { Country } from '@app/core/model/country';
import { AddressFormModel, type PaymentAddress } from '@app/ui/forms/address/address-form.model';

/** The provider takes no other country. */
export const usAddressForm = (address?: PaymentAddress | null) => new AddressFormModel(address ?? { country: Country.USA }, true).formGroup;
