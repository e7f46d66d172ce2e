export interface PayerSettingsRecord {
  type: 'payer_settings';
  attributes: {
    user_id: number;
    /** The landlord can't change who bears the fees, whatever the organization allows. */
    forbidden_edit_settings: boolean;
  };
}
