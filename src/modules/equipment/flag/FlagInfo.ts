/*
 * Writes a flag's name, level, limit and effects into lines that are laid out elsewhere and bound
 * through `_lines` and `_extras`. `show` is the one way in: it rewrites every line, with empty
 * text where the flag has nothing, so nothing of the former flag remains. The flag is remembered
 * for sharing, for its lock and for details that arrive later.
 */
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { FlagEffectData } from '@/cache/equipment/FlagEffectData';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { SHOW_TYPE } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Node, RichText, ref, refs, Sprite, withCommas } from '@/engine';
import { BindMark } from '@/modules/general/equipment/BindMark';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { showFlag } from './flagPicture';

const PURPLE = 0xc612dc;
const GREEN = 0x66ff33;
const ORANGE = 0xd2660a;

/** Details of a battle flag with its effects. */
export class FlagInfo extends UIItem {
  _lines = refs(RichText);
  _extras = refs(RichText);

  private _icon = ref(Sprite, 'icon');
  private _effectIcon = ref(Sprite, 'effectIcon');
  private _btnLock = ref(BindMark, 'btnLock');
  private _btnShare = ref(Node, 'btnShare');

  private _flag: EquipmentData | null = null;

  /** Number of lines that this flag leaves empty. */
  get emptyLines(): number {
    // Counts the extras alone. A flag with two effects has the first in the main lines and the
    // second in an extra, so of three extras two are empty. Valid only after `show`.
    return this._extras.filter(({ text }) => text === '').length;
  }

  override start(): void {
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, this._onDetails);
    this.on(EventEnum.EQUIP_BIND_EQUIPMENT, () => this._btnLock.show(this._flag));
  }

  show(flag: EquipmentData | null): void {
    this._flag = flag;
    this.node.active = flag !== null;
    this._btnLock.show(flag);
    if (!flag) {
      return;
    }
    showFlag(this._icon, flag);
    showAsyncImage(this._effectIcon, `${VexaPath.FALG}d1275_${flag.effectType}`);
    // The first effect belongs to the main lines, the others to the extras; without effects
    // `first` is undefined and its line becomes empty.
    const [first, ...others] = flag.flagEffects;
    const limit = getText('eq.limit_1') + flag.needLvl + getText('eq.lvl');
    const main =
      flag.effectName + StringUtil.rich(` +${withCommas(Math.floor(flag.effectCurVal))}`, ORANGE);
    const texts = [
      `${StringUtil.rich(flag.name, PURPLE)} ${StringUtil.rich(`+${flag.level}`, GREEN)}`,
      limit,
      main,
      first ? write(first, first.percent) : '',
    ];
    // Goes by place, so the order of `texts` must match that of the bound lines.
    this._lines.forEach((line, place) => {
      line.text = texts[place];
    });
    this._extras.forEach((line, place) => {
      const effect = others[place];
      // Extras lose their decimals, so 29.6 is written as 29%, whereas the first effect is written
      // with its percent as it is.
      line.text = effect ? write(effect, Math.trunc(effect.percent)) : '';
      if (line.node.parent) {
        // The parent goes too, so that a line without an effect leaves no empty node behind.
        line.node.parent.active = effect !== undefined;
      }
    });
  }

  onShare(): void {
    if (this._flag) {
      UIManager.instance.share(this._flag.dbId, this._btnShare, SHOW_TYPE.EQUIPMENT);
    }
  }

  /** A flag's effects come after the flag itself. */
  private _onDetails({ dbId }: EquipmentData): void {
    // The event is sent for other equipment as well; a flag that isn't on show must not replace
    // this one.
    if (dbId === this._flag?.dbId) {
      this.show(this._flag);
    }
  }
}

const write = ({ effectName, effectRegulation }: FlagEffectData, percent: number): string =>
  `${effectName} ${StringUtil.rich(`${effectRegulation}${percent}%`, GREEN)}`;
