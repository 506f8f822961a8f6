/** So many seconds from its start on a red packet can be grabbed; as long before, its button appears. */
export const RED_BAG_GET_TIME = 60;
