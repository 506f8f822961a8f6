/** Seconds for which a red packet can be opened; its button appears as long before. */
export const RED_BAG_GET_TIME = 60;
