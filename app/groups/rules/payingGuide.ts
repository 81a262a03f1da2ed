/** Leads a new user into a paid join: from a daily course over the award plans to where groups are joined. */
export const PAYING_GUIDE = 159;
