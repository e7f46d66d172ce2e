/** What is paid for beside the invoices of others. */
export enum PaymentProduct {
  ApplicationFee = 'application_fee',
  CreditBureaus = 'credit_bureaus',
  NsfFee = 'nsf_fee',
  Rentrange = 'rentrange',
  ProvettaVerifid = 'provetta_verifid',
  StripeMembership = 'stripe_membership',
  TransUnion = 'trans_union',
  TransactionFee = 'transaction_fee',
  DisputeFee = 'dispute_fee',
  Verification = 'verification',
  ListingSyndication = 'listing_syndication',
}

/** Within sentences of the checkout. */
export const paymentProductI18n: Partial<Record<PaymentProduct, string>> = {
  [PaymentProduct.ApplicationFee]: $localize`application fee`,
  [PaymentProduct.Rentrange]: $localize`rentrange report`,
  [PaymentProduct.ProvettaVerifid]: $localize`verification`,
  [PaymentProduct.TransUnion]: $localize`screening`,
  [PaymentProduct.Verification]: $localize`verification`,
  [PaymentProduct.ListingSyndication]: $localize`listing syndication`,
};

export interface ProductReference {
  key: PaymentProduct;
  /** Of what is paid for: the application, the screening, the listing. */
  item_id: number;
}

/** What the service asks for a product that it sells itself. */
export interface ProductInvoiceRecord {
  type: 'product_invoice';
  attributes: {
    /** In all. */
    amount: number;
    tax_fee: number | null;
    /** Taken off by a coupon. */
    gateway_discount: number | null;
  };
}

export type ProductInvoice = ProductInvoiceRecord['attributes'] & { id: number | string };
