/*
 * Fills a card with another player's details. The data comes in through init, which looks up
 * portrait, office and area in the static tables by the numbers on the card and copies the
 * remaining fields as they are.
 */
import { View } from '@/core/common/View';
import { Label, ref, Sprite } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { showPicture } from './showPicture';

type RoleCard = Pick<
  Answers['S_2_C_FOLLOWER_INFO'],
  'player_name' | 'lvl' | 'honor' | 'corpsName' | 'world_area_id' | 'img_id'
>;

/** The card of another player. */
export class PreviewRoleInfo extends View {
  private _head = ref(Sprite, 'container/portrait/head');
  private _name = ref(Label, 'container/name/value');
  private _lvl = ref(Label, 'container/lvl/value');
  private _official = ref(Label, 'container/official/value');
  private _crops = ref(Label, 'container/crops/value');
  private _area = ref(Label, 'container/area/value');

  override init(card: RoleCard): void {
    const { general, prestigeConfig, worldMap } = StaticData.instance;
    const portrait = general.getItemById(card.img_id)?.icon;
    const office = prestigeConfig.getOfficerByPrestige(card.honor);
    const area = worldMap.getItemById(card.world_area_id);
    // A number without a row in the tables leaves the picture as the prefab has it, and likewise
    // the office below.
    if (portrait) {
      showPicture(this, this._head, picturePath(portrait));
    }
    if (office?.name) {
      this._official.text = office.name;
    }
    this._name.text = card.player_name;
    this._lvl.text = card.lvl;
    this._crops.text = card.corpsName;
    // The area's label is emptied when the area is unknown; otherwise it joins the name, the
    // number and a fixed text.
    this._area.text = area ? area.name + card.world_area_id + getText('vassalage7') : '';
  }
}
