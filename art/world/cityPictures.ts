import type { Drawing } from '../Drawing';
import { BUILDINGS, type Building, buildingPiece, houseShadow } from './buildings';
import { CityGround } from './city/CityGround';
import { entrySign } from './city/entrySign';
import { fromNear } from './city/fromNear';
import { MAP } from './city/plan';
import { pictureOf, pressed } from './pictureOf';
import { SEASONS, type Season } from './seasons';

const isSeason = (word: string): word is Season => SEASONS.some((season) => season === word);
const buildingOf = (name: string): Building => BUILDINGS[name] ?? BUILDINGS.house!;

/** Tile of the main city's ground, one of 3 × 2, counted from 1. */
function tile(season: Season, number: number): Drawing {
  const { tileWidth: width, tileHeight: height } = MAP;
  const left = ((number - 1) % 3) * width - MAP.width / 2;
  const top = Math.floor((number - 1) / 3) * height - MAP.height / 2;
  return {
    width,
    height,
    paint(pen) {
      pen.translate(-left, -top);
      const view = { left, top, right: left + width, bottom: top + height };
      new CityGround(pen, season, view).paint();
    },
  };
}

/**
 * The pictures below "images/modules/main_city/": tiles and buildings by season ("spring/nc_2_1",
 * "spring/pub_1", and "_2" while pressed), their shadows ("shadow/pub_3"), and for their panels how they
 * look from near ("build_icon/shop_1") and the signs of their functions ("build_btn/btn_levy_1").
 */
export function findCityPicture(path: string): Drawing | undefined {
  const match = /^(\w+)\/(\w+?)_([123456])$/.exec(path);
  if (!match) return undefined;
  const [, folder, name, number] = match as unknown as [string, string, string, string];
  if (folder === 'shadow') return pictureOf(houseShadow(buildingOf(name).house));
  if (folder === 'build_icon') return fromNear(name);
  if (folder === 'build_btn') {
    const sign = entrySign(name.replace('btn_', ''));
    return sign && number === '2' ? pressed(sign) : sign;
  }
  if (!isSeason(folder)) return undefined;
  if (name === 'nc_2') return tile(folder, Number(number));
  const picture = pictureOf(buildingPiece(buildingOf(name)), folder);
  return number === '2' ? pressed(picture) : picture;
}
