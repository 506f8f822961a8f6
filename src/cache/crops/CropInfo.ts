/** A corps. The list of names comes at once, the details page by page. */
export class CropInfo {
  crops_name = '';
  crops_leader_name = '';
  crops_level = 0;
  /** A `COUNTRY_TYPE`. */
  country_id = 0;
  world_rank = 0;
  current_num = 0;
  max_num = 0;
  /** Public text of the corps, and the board for its members. */
  declare_content = '';
  board_content = '';

  /** Whether its details have come or are on their way. */
  isLoaded = false;
  isStartLoad = false;

  constructor(public crops_id = 0) {}
}
