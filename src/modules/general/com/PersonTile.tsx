/*
 * Draws a person as a framed head with a name below, and lets a list fill it through `show`. The
 * component finds its parts by node name, so those names must match the markup.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Picture, ref } from '@/engine';
import { HeadFrame, ListRow, QUALITY_INK, Text } from '@/theme';
import { KitSprite } from '@/theme/KitSprite';

export const TILE = [116, 132] as const;

/** Fills a `PersonTile`. */
export class PersonTileItem extends UIItem {
  private _quality = ref(KitSprite, 'person/quality');
  private _head = ref(Picture, 'person/icon');
  private _name = ref(Label, 'name');

  show(head: string, name: string, quality: number): void {
    // The same number picks the frame and, unshifted, the ink of the name.
    this._quality.part = `ui/kit/cells/${quality}`;
    this._head.path = head;
    this._name.text = name;
    this._name.node.color = QUALITY_INK[quality];
  }
}

/** Person in a grid of heads; "selected" replaces "normal" after a selection. */
export const PersonTile = () => (
  <>
    <PersonTileItem />
    <ListRow name="normal" size={TILE} />
    <ListRow name="selected" kind="selected" size={TILE} active={false} />
    <HeadFrame name="person" size={88} y={15} />
    <Text name="name" size={20} width={106} shrink y={-48} />
  </>
);
