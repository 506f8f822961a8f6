/*
 * Shows a senior seal with the two ordinary ones it is made of, and sends the request to compose
 * it. A call of show stores the seal and the map of ordinary seals and redraws names, pictures,
 * presence and cost, while CHARACTER_RES_UPDATE redraws the cost alone. A tap on a part either
 * offers it for sale or opens the bubble with its effects.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, Label, RichText, ref, Sprite, setGrey } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { MedalInfo } from '@/network/protocol/ProtocolEquipment';
import { NOT_OWNED } from '@/rules/seals';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { buySeal, hasLevelFor, priceOf } from './buying';
import { insigniaFrom, insigniaText } from './costText';
import { levelOfSenior, type SeniorSeal } from './GeneralSealLeftBigItem';
import type { SealEffectBubble } from './SealEffectBubble';

const MISSING_NAME = 0xbbbbbb;

/** Composes a senior seal of its two ordinary ones; those that are missing can be bought. */
export class SealComposePanel extends UIItem {
  /** Bubble for the effects of an ordinary seal. */
  bubble!: SealEffectBubble;

  private _insignia = ref(RichText, 'tipBg0/lbVal');
  private _btnCompose = ref(Button, 'btnCompose');

  private _seal: SeniorSeal | null = null;
  private _lowMedalsMap: ReadonlyMap<number, MedalInfo> = new Map();
  /**
   * Insignia that composing takes, kept by _showCost so that onCompose can compare it with what
   * the lord holds.
   */
  private _needCost = 0;

  override start(): void {
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showCost);
  }

  show(seal: SeniorSeal, ordinary: ReadonlyMap<number, MedalInfo>): void {
    this._seal = seal;
    this._lowMedalsMap = ordinary;
    this._updateComposeUI(seal);
  }

  private _updateComposeUI(seal: SeniorSeal): void {
    const { medal } = StaticData.instance;
    const parts = [seal.mm1, seal.mm2];
    // Index 0 is the composed seal, 1 and 2 are its parts. The order must match the node names,
    // lbName0 to lbName2 and sp0 to sp2.
    const rows = [seal, ...parts.map((id) => medal.getItemById(id))];
    for (const [index, row] of rows.entries()) {
      const label = this.node.find(`lbName${index}`)?.getComponent(Label);
      const picture = this.node.find(`sp${index}`)?.getComponent(Sprite);
      if (label && picture) {
        label.text = row?.name ?? '';
        showAsyncImage(picture, picturePath(row?.icon));
      }
    }
    for (const [index, id] of parts.entries()) {
      this._showPresence(index + 1, this._isPresent(id));
    }
    // Both parts must be there before the button reacts. onCompose relies on this, as it checks
    // only the insignia itself.
    this._btnCompose.interactable = parts.every((id) => this._isPresent(id));
    this._showCost();
  }

  private _showPresence(index: number, isPresent: boolean): void {
    const [picture, label, add] = [`sp${index}`, `lbName${index}`, `sp${index}/btn_add`].map(
      (path) => this.node.find(path),
    );
    if (picture && label && add) {
      setGrey(picture, !isPresent);
      add.active = !isPresent;
      label.color = isPresent ? ColorConfig.TITLE_YELLOW : MISSING_NAME;
    }
  }

  private _isPresent(id: number): boolean {
    const seal = this._lowMedalsMap.get(id);
    // Any place but NOT_OWNED counts, so a part that is being worn is present too.
    return seal !== undefined && seal.pos !== NOT_OWNED;
  }

  private _showCost(): void {
    // The resource event can come before the first call of show, when there is no seal to price.
    if (this._seal) {
      const cost = insigniaFrom(levelOfSenior(this._seal));
      this._needCost = cost ?? this._needCost;
      this._insignia.text = insigniaText(cost);
    }
  }

  onCompose(): void {
    if (!this._seal) {
      return;
    }
    if (Account.get().role.insigniaNum < this._needCost) {
      warn('secondMedal.label.tips4');
      return;
    }
    const { mm1: medal_id1, mm2: medal_id2 } = this._seal;
    ask(Protocol.C_2_S_MEDAL_COMBINE, { medal_id1, medal_id2 }, Protocol.S_2_C_MEDAL_COMBINE);
  }

  /** A tap on one of the two ordinary seals, 1 or 2. */
  onPart(_event: unknown, place: string): void {
    const picture = this.node.find(`sp${place}`);
    // The place arrives as text: '1' picks mm1 and anything else mm2.
    const id = this._seal?.[place === '1' ? 'mm1' : 'mm2'] ?? 0;
    const part = this._lowMedalsMap.get(id);
    // A part that is not owned leads to the purchase, and one that is owned to the bubble.
    if (part?.pos === NOT_OWNED) {
      offer(part);
    } else if (picture) {
      this.bubble.show(picture, id);
    }
  }
}

function offer(seal: MedalInfo): void {
  const row = StaticData.instance.medal.getItemById(seal.medalId);
  // Nothing more needs to be said here when the level is too low, because hasLevelFor tells the
  // lord which one it takes.
  if (!row || !hasLevelFor(seal.medalId)) {
    return;
  }
  const question = getText('dialog.medal.text17', row.Condition[0].desc, priceOf(seal));
  MessageBox.Show(StringUtil.rich(question, ColorConfig.TITLE_YELLOW), '', () =>
    buySeal(seal.medalId),
  );
}
