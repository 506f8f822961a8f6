/*
 * Lays out a portrait on a brush stroke and fills it. Fighter makes the nodes, with an empty path
 * for the silk, and FighterItem finds them by name; show then sets pictures, seal and the look of
 * a beaten fighter.
 */
import { Label, Node, Picture, ref, Sprite } from '@/engine';
import { Seal } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { showAsyncImage } from '@/utils/asyncPictures';
import { UIItem } from './UIItem';

const SCENE = 'ui/scenes/reports/';
/** The silk and the seal of each country, by `COUNTRY_TYPE`. */
const COUNTRIES = [
  ['qun', ''],
  ['shu', '蜀'],
  ['wu', '吴'],
  ['wei', '魏'],
  ['qun', '群'],
] as const;
/** Degrees by which the loser's head is bent. */
const BENT = 5;
const PALE = 0xb4aca8;
const [UPRIGHT, SHRUNK] = [104, 98];

/** Fills a `Fighter`. */
export class FighterItem extends UIItem {
  private _silk = ref(Picture, 'silk');
  private _head = ref(Sprite, 'head');
  private _plaster = ref(Node, 'head/plaster');
  private _seal = ref(Node, 'seal');
  private _country = ref(Label, 'seal/label');

  /**
   * Sets each property for winners and losers alike, so an item can be filled again. The silk's
   * side gives the bend: a head at 0 with silk at 168 turns by -5 degrees, mirrored by 5.
   */
  show(head: string, country: number, isBeaten = false): void {
    // An unknown country gets the first row, whose empty letter hides the seal. The last row has
    // the same silk but shows its seal.
    const [silk, letter] = COUNTRIES[country] ?? COUNTRIES[0];
    this._silk.path = `${SCENE}stroke/${isBeaten ? 'ash' : silk}`;
    this._seal.active = letter !== '';
    this._country.text = letter;
    this._plaster.active = isBeaten;
    const { node } = this._head;
    const size = isBeaten ? SHRUNK : UPRIGHT;
    node.setSize(size, size);
    node.color = isBeaten ? PALE : 0xffffff;
    // Away from his foe.
    node.angle = isBeaten ? Math.sign(node.x - this._silk.node.x) * BENT : 0;
    showAsyncImage(this._head, head);
  }
}

/** Fighter in a list, before his country's brush stroke; `right` mirrors him. */
export const Fighter = ({ right = false, ...place }: Place & { right?: boolean }) => {
  // Flips the silk and swaps the sides: mirrored, the silk lies at -168 and the seal at 42.
  const side = right ? -1 : 1;
  return (
    <node {...place}>
      <FighterItem />
      <Pic name="silk" path="" size={[430, 88]} scale={[side, 1]} x={168 * side} />
      <node name="head" size={[UPRIGHT, UPRIGHT]} y={4}>
        <Sprite sizing="custom" />
        <Pic name="plaster" path={`${SCENE}plaster`} size={[24, 24]} x={15} y={-14} />
      </node>
      <Seal name="seal" x={-42 * side} y={-30} />
    </node>
  );
};
