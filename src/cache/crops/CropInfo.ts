/** A corps. The list names all of them; the rest comes page by page. */
export class CropInfo {
  crops_name = '';
  crops_leader_name = '';
  crops_level = 0;
  /** A `COUNTRY_TYPE`. */
  country_id = 0;
  world_rank = 0;
  current_num = 0;
  max_num = 0;
  /** What it tells everybody, and what it tells its members. */
  declare_content = '';
  board_content = '';

  /** Its details are there, or have been asked for. */
  isLoaded = false;
  isStartLoad = false;

  constructor(public crops_id = 0) {}
}
