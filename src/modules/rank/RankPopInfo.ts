/*
 * Shows a small card with a player's name, level, portrait and three captioned lines. showFollower
 * and showPlayer turn two different answers into the same name, level and lines, and _show writes
 * them and makes the card visible. A touch anywhere on the root hides it again.
 */
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, ref, refs, Sprite } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { levelText } from '@/utils/levelText';

type Lines = readonly (readonly [key: string, value: string])[];

/** Card of a player in the list, which closes at the next touch. */
export class RankPopInfo extends UIItem {
  /**
   * Captions and values belong together by index, so both lists need at least as many labels as
   * _show gets lines, which is three.
   */
  _keys = refs(Label);
  _values = refs(Label);

  private _head = ref(Sprite, 'head/icon');
  private _name = ref(Label, 'name');
  private _level = ref(Label, 'level');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ROOT_TOUCH_START, () => this.hide());
  }

  hide(): void {
    this.node.active = false;
  }

  /** A lord of the own server. */
  showFollower(card: Answers['S_2_C_FOLLOWER_INFO']): void {
    const { prestigeConfig, worldMap } = StaticData.instance;
    // An honour without an office gives an empty string, which _show replaces by its text for a
    // missing value.
    this._show(card.player_name, card.lvl, card, [
      ['rank.pop.office', prestigeConfig.getOfficerByPrestige(card.honor)?.name ?? ''],
      ['rank.pop.corps', card.corpsName],
      ['rank.pop.area', worldMap.getWorldName(card.world_area_id)],
    ]);
  }

  /** Shows a player of any server. */
  showPlayer(card: Answers['S_2_C_NEWWORLD_PLAYER_INFO']): void {
    this._show(card.name, card.level, card, [
      ['rank.pop.server', card.server_name],
      ['rank.pop.corps', card.legion_name],
      ['rank.pop.word', card.leave_msg],
    ]);
  }

  /**
   * Both kinds of answer carry img_type and img_id, so the whole card is passed and just these two
   * are picked out.
   */
  private _show(
    name: string,
    level: number,
    { img_type, img_id }: { img_type: number; img_id: number },
    lines: Lines,
  ): void {
    this.node.active = true;
    this._name.text = name;
    this._level.text = levelText(level);
    for (const [index, [key, value]] of lines.entries()) {
      this._keys[index].text = getText(key);
      // An empty value, such as that of a player without a corps, gets a text of its own instead
      // of a blank line.
      this._values[index].text = value || getText('world.nocityfeature');
    }
    const portrait = Formula.generalIcon(img_type, img_id);
    if (portrait) {
      showAsyncImage(this._head, portrait);
    }
  }
}
