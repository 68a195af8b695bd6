/** Over whoever and whatever stands on a map: there whoever stands lower stands in front. */
export const IN_FRONT = 10_000;
