/*
 * Shows one special general with his recruiting progress, and fades him out once he has joined.
 * initData fills the whole row and keeps the data and the callback, which doDisappear uses after
 * the fade. It must therefore run before doDisappear if the owner is to be told.
 */
import type { TavernNpcData } from '@/cache/tavern/TavernNpcData';
import { UIItem } from '@/core/common/UIItem';
import { TAVERN_NPC_TYPE } from '@/core/enum/TavernEnum';
import { Label, Node, ProgressBar, RichText, ref, tween } from '@/engine';
import { FeastGuest } from '@/modules/general/feast/FeastGuest';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

/**
 * Full progress: divisor of the bar and the number shown in both texts.
 */
const RECRUIT_MAX_VAL = 100;
/** Colours of the title, its background and the number, once the general can be won. */
const LIT = { title: 0xe5e500, ground: 0xffffff, number: 0xffff66 };
const DIM = { title: 0xffffff, ground: 0x626262, number: 0xa2a2a2 };

/** A special general of the tavern, and how near he is to joining the player. */
export class TavernSpeGeneralItem extends UIItem {
  private _guest = ref(FeastGuest, 'guest');
  private _title = ref(Node, 'title');
  private _name = ref(Label, 'title/name');
  private _openLvLb = ref(Label, 'openLvLb');
  private _expProgressBar = ref(ProgressBar, 'expProgressBar');
  private _expLb = ref(Label, 'expLb');
  private _getHint = ref(RichText, 'getHint');

  private _npc: TavernNpcData | null = null;
  private _onGone: ((npc: TavernNpcData) => void) | null = null;

  initData(npc: TavernNpcData, onGone: ((npc: TavernNpcData) => void) | null = null): void {
    const { icon, name, levelLimit, npcType, recruitNum, isWithinReach } = npc;
    this._npc = npc;
    // Replaced on each call, so leaving it out clears an earlier callback.
    this._onGone = onGone;
    this._guest.show(icon);
    this._name.text = name;
    const isAlways = npcType === TAVERN_NPC_TYPE.PERMANENT;
    this._openLvLb.text =
      levelLimit + getText(isAlways ? 'tavern.hint.text2' : 'tavern.hint.text1');
    // The bar stops at full while the text does not: 45 gives 0.45, and 130 gives 1 beside
    // "130/100".
    this._expProgressBar.progress = Math.min(recruitNum / RECRUIT_MAX_VAL, 1);
    this._expLb.text = `${recruitNum}/${RECRUIT_MAX_VAL}`;

    // The data's own flag picks the colours, not the progress computed above.
    const colours = isWithinReach ? LIT : DIM;
    this._title.color = colours.ground;
    this._name.node.color = colours.title;
    this._getHint.text = StringUtil.format(
      getText('tavern.hint.text3'),
      StringUtil.rich(RECRUIT_MAX_VAL, colours.number),
    );
  }

  /** Removes a general who has joined the player. */
  doDisappear(): void {
    const { node } = this;
    tween(node)
      .to(0.5, { opacity: 0 })
      .call(() => {
        // The node goes first, then the callback runs, half a second after the call.
        node.destroy();
        if (this._npc) {
          this._onGone?.(this._npc);
        }
      })
      .start();
  }
}
