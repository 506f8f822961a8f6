/** The texts of the souls' rules, in their order. */
export const SOUL_RULES = ['#40007#', '#40008#', '#40009#', '#40010#', '#40011#'];
