/*
 * Turns the current state of AncientCity into one line of rich text. The methods for the single
 * events pick a text, fill in names and finds, and hand the result to init, which alone touches
 * the label. They read the troop, the player and the rewards at the time of the call, so a line
 * has to be written before the next event replaces them.
 */
import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { RichText, ref } from '@/engine';
import type { AncientCityReward } from '@/network/protocol/ProtocolAncientCity';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { plainText } from '@/utils/plainText';
import { StringUtil } from '@/utils/StringUtil';

/** Names of troops by their difficulty. */
const DIFFICULTY_COLOURS: readonly number[] = [
  0x95cade, 0xebe58d, 0xffbc2b, 0xf4872f, 0xf14e3d, 0xa73fff, 0x69eefa,
];

/** A line of the log of an exploration that goes by itself; each way to fill it tells one kind of event. */
export class OneKeyLog extends UIItem {
  private _label = ref(RichText, 'label');

  override init(text: string): void {
    this._label.text = text;
  }

  /** The troop that was met last is beaten. */
  initNpc(): void {
    const floor = AncientCity.instance.sceneData?.cur_layer ?? 1;
    const text = StringUtil.format(
      getText('dialog.ancientCity.text129'),
      getText(`number.num${floor}`),
      this.troopName,
    );
    // Without rewards the list is empty and the line ends after the colon.
    this.init(`${text}： ${listRewards(AncientCity.instance.rewards?.rewards ?? [])}`);
  }

  /** The troop has beaten the player. */
  initDefeat(): void {
    this.init(StringUtil.format(getText('ancientCity.log.defeat'), this.troopName));
  }

  private get troopName(): string {
    const { curCityId, npc, sceneData } = AncientCity.instance;
    const { ancientCity } = StaticData.instance;
    const troop = ancientCity.getTroop(curCityId, sceneData?.cur_layer ?? 1, npc?.npc_pos ?? 0);
    // A missing troop takes the first colour, and a difficulty beyond the table takes the last
    // one: 9 gives the same colour as 6.
    const colour = DIFFICULTY_COLOURS[troop?.difficulty ?? 0] ?? DIFFICULTY_COLOURS.at(-1);
    return StringUtil.rich(plainText(troop?.name ?? ''), colour);
  }

  initPlayer(fight: boolean, result: boolean): void {
    // Without a player the line still gets written, with an empty name and zeros.
    const { name = '', level = 0, power = 0 } = AncientCity.instance.player ?? {};
    // The name is made plain before the colour tags go round it, since a player may have put
    // markup characters into it; the brackets of "<b>" come out full width.
    const values = [plainText(name), level, power].map((value) =>
      StringUtil.rich(value, ColorConfig.DARK_GOLD),
    );
    const text = getText(fight ? 'dialog.ancientCity.text136' : 'dialog.ancientCity.text137');
    // The result counts only after a fight: 1 is the text for a victory, 2 for a defeat. When the
    // player was let pass, nothing is added.
    const outcome = fight ? getText(`dialog.ancientCity.extra.text${result ? 1 : 2}`) : '';
    this.init(StringUtil.format(text, ...values) + outcome);
  }

  /** The secret room. */
  initEnter(enter: boolean): void {
    this.init(getText(enter ? 'dialog.ancientCity.text132' : 'dialog.ancientCity.text133'));
  }

  initMerchant(buy: boolean): void {
    this.init(getText(buy ? 'dialog.ancientCity.text131' : 'dialog.ancientCity.text130'));
  }

  initGoldMerchant(buy: boolean): void {
    this.init(getText(buy ? 'dialog.ancientCity.text134' : 'dialog.ancientCity.text135'));
  }

  /** Writes a find or a reward in golden letters. */
  initGain(key: string, rewards: readonly AncientCityReward[]): void {
    this.init(StringUtil.rich(getText(key, listRewards(rewards)), ColorConfig.DARK_GOLD));
  }
}

/**
 * Each entry ends with a space, which also separates it from the next: 900 silver gives "银两*900 ".
 * An empty list gives an empty string.
 */
const listRewards = (rewards: readonly AncientCityReward[]): string =>
  rewards
    .map(({ cost_type, id, value }) => {
      const { name } = getCostInfo(cost_type, id);
      return `${name}*${value} `;
    })
    .join('');
