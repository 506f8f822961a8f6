/*
 * Shows what a guest says and gives, either as a dialog to be confirmed or as a brief note. Each
 * showTalk call refills the same panel and replaces the remembered talk, whose okFunc runs when
 * the player confirms. The panel hides itself only on that button, so a brief talk, which has
 * none, stays until other code hides or replaces it.
 */
import type { TavernTalkData } from '@/cache/tavern/TavernTalkData';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, RichText, ref } from '@/engine';
import { FeastGuest } from '@/modules/general/feast/FeastGuest';
import { getText } from '@/utils/getText';

/** Height above the buttons. */
const ABOVE_BUTTONS = 128;

/** Words of a guest, with his gifts. */
export class TavernTalkPanel extends UIItem {
  private _shade = ref(Node, 'shade');
  private _panel = ref(Node, 'panel');
  private _speaker = ref(FeastGuest, 'panel/speaker');
  private _name = ref(Label, 'panel/name');
  private _desc = ref(Label, 'panel/desc');
  private _gift = ref(RichText, 'panel/gift');
  private _btnOk = ref(Node, 'panel/btnOk');
  private _okText = ref(Label, 'panel/btnOk/label');

  private _talk: TavernTalkData | null = null;

  override onLoad(): void {
    super.onLoad();
    this._btnOk.on('click', this._onOk, this);
  }

  /** @param isBrief He will not wait for an answer: nothing else is kept from the player. */
  showTalk(talk: TavernTalkData, isBrief = false): void {
    this._talk = talk;
    this._shade.active = !isBrief;
    this._btnOk.active = !isBrief;
    // A brief talk moves up, clear of the buttons that stay usable without the shade.
    this._panel.y = isBrief ? ABOVE_BUTTONS : 0;
    this._speaker.show(talk.icon);
    // An empty name stays empty instead of becoming "<>".
    this._name.text = talk.name && `<${talk.name}>`;
    this._name.node.color = talk.nameColor;
    this._desc.text = talk.talkDesc;
    this._gift.text = describeGifts(talk);
    this._okText.text = talk.okText || getText('button.sure');
    this.node.active = true;
  }

  private _onOk(): void {
    // Hides before the callback, so that a callback which shows the next talk here is not undone.
    this.node.active = false;
    this._talk?.okFunc?.();
  }
}

/**
 * Wraps each gift in its own colour for the rich text. The title appears only with effects;
 * rewards alone come without it, and no gifts give an empty text.
 */
function describeGifts({ effectList, rewards }: TavernTalkData): string {
  const join = (gifts: readonly { colorHex: string; text: string }[]) =>
    gifts.map(({ colorHex, text }) => `<color=${colorHex}>${text}</c>`).join('，');
  const title = effectList.length > 0 ? `${getText('dialog.tavern.addAtt')} ` : '';
  return title + join(effectList) + join(rewards);
}
