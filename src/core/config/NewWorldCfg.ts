/** Measures of the new world's map. Its points are counted from the centre, upwards and to the right. */
export class NewWorldCfg {
  static readonly MAP_WIDTH = 3000;
  static readonly MAP_HEIGHT = 1800;
  static readonly MAP_HALF_WIDTH = 1500;
  static readonly MAP_HALF_HEIGHT = 900;

  static readonly SMALL_MAP_WIDTH = 300;
  static readonly SMALL_MAP_HEIGHT = 180;
  /** Area in which the frame's centre can be dragged on the small map. */
  static readonly SMALL_DRAG_RECT = { x: -110, y: -66, width: 220, height: 132 };

  /** The colours of cities: without a country, then by its number. */
  static readonly CITY_COLOR_ARY = ['#FFFFFF', '#54930F', '#E16F05', '#83B8E5'] as const;
}
