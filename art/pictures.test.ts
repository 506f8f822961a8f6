/*
 * Checks painted pictures by counting pixels instead of comparing them with stored images, so a
 * pass means that enough was painted, not that it looks right. Shapes, still pictures and atlases
 * have thresholds of their own. The tests share the one `pictures` object, and the test of names
 * leaves its `describe` set for those after it.
 */
import { describe, expect, it } from 'vitest';
import type { Drawing } from './Drawing';
import { sheet } from './onNode';
import { paintShape, shapeNames, strokesOf } from './paintShape';
import { pictures } from './pictures';
import { describeFrom } from './Subject';

/** Number of painted pixels on a sheet. */
function painted(
  width: number,
  height: number,
  paint: (pen: CanvasRenderingContext2D) => void,
): number {
  const { pen } = sheet(Math.ceil(width), Math.ceil(height));
  paint(pen);
  const { data } = pen.getImageData(0, 0, Math.ceil(width), Math.ceil(height));
  // Each pixel has four bytes, the fourth being its opacity; 40 of 255 or less counts as empty.
  return data.filter((value, index) => index % 4 === 3 && value > 40).length;
}

/**
 * A missing drawing counts as 0, so it fails the threshold instead of throwing.
 */
const inkOf = (drawing?: Drawing) =>
  drawing ? painted(drawing.width, drawing.height, (pen) => drawing.paint(pen)) : 0;

describe('figures', () => {
  const letters = ['plates', 'scales', ...'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ'];
  const colours = Object.fromEntries(letters.map((letter) => [letter, '#808080']));

  it.each(shapeNames())('paints %s', (name) => {
    // Moves the corner of the first stroke to 250, 250: with a left of 40, x is 210. That leaves
    // room for strokes that reach further left or up.
    const { left, top } = strokesOf(name)[0]!.bounds;
    const place = { x: 250 - left, y: 250 - top };
    const ink = painted(700, 720, (pen) => paintShape(pen, name, colours, place));
    expect(ink).toBeGreaterThan(3);
  });
});

describe('pictures', () => {
  it.each([
    'ui/kit/panel',
    'ui/smelt/unknown',
    'images/General/guanyu',
    'images/General/nobody_large',
    'images/Soldier/spear_green',
    'images/Soldier/BOW_RED_U',
    'images/Item/weapon_101',
    'images/common/icon/res_1',
    'images/ResType/res_63',
    'images/SkillIcon/skill_5',
    'images/Medal/medal_3',
    'images/Flag/d1274_2',
    'images/common/countrySmallFlag/ui_country4',
    'images/modules/general/icon/frame_general_5',
    'images/modules/main_city/spring/nc_2_1',
    'images/battle_bg/field',
    'images/Horses/horse_2',
    'images/NewWorld/LegionIcon/ghjt22',
    'images/something/quite/new',
    'ui/scenes/tavern/room',
    'ui/scenes/hero/关羽/1.5/left',
    'ui/things/101/5',
  ])('paints %s', (path) => {
    expect(inkOf(pictures.picture(path))).toBeGreaterThan(200);
  });

  it('leaves data and prefabs alone', () => {
    expect(pictures.picture('prefabs/modules/general')).toBeUndefined();
    expect(pictures.json('static_data/cn/Types')).toBeUndefined();
  });

  it('chooses by the name that the tables give', () => {
    const paint = (name: string) => {
      pictures.describe = describeFrom([{ Item: { 7: { name, icon: 'Item/x_7.png' } } }]);
      return inkOf(pictures.picture('images/Item/x_7'));
    };
    // The path stays the same, so only the name can change the ink. Two swords must match; the
    // blueprint of a sword must not, though its name holds the word for sword too.
    const sword = paint('青虹剑');
    expect(paint('青龙宝剑')).toBe(sword);
    expect(paint('宝剑图纸')).not.toBe(sword);
  });
});

describe('what moves', () => {
  it.each([
    'effect/ui/QT_007',
    'effect/ui/patrol/npc2_left',
    'effect/battle/effect/FIRE',
    'effect/battle/effect/ARROWS_2',
    'effect/battle_group/tztx001',
    'anim/module/general/get_skin',
    'images/Horses/horse1',
    'effect/ui/never_heard_of',
  ])('plays %s', (path) => {
    const frames = Object.values(pictures.atlas(path) ?? {});
    expect(frames.length).toBeGreaterThan(2);
    // Only the fullest frame has to reach this, so an effect may begin or end almost empty.
    expect(Math.max(...frames.map(inkOf))).toBeGreaterThan(100);
  });

  it.each([
    'effect/battle/army/lance_red',
    'effect/knight_tower/ld_yaolong_2',
    'effect/battle/challenge/TZTX002',
  ])('has every frame that the actions of %s name', (path) => {
    const actions = Object.entries(pictures.json(path) as Record<string, string[]>);
    const frames = Object.keys(pictures.atlas(path) ?? {});
    expect(actions.map(([name]) => name)).toContain('idle');
    for (const [name, steps] of actions) {
      // `sample` may hold a number, such as 12, instead of frame names. Frames that no action
      // names are allowed, and so are repeated steps.
      if (name !== 'sample') expect(frames).toEqual(expect.arrayContaining(steps));
    }
  });
});
