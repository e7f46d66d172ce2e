/** Tells staff that somebody was judged or suspended, or that a report on them is ready. */
export const FRAUD_CHANGED = 'Modules\\Fraud\\Events\\FraudChanged';
