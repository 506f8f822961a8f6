import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Picture, RichText, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';

/** The general who speaks to new players. */
const WEN_FENG_QING_ID = 519;
/** A tap that comes sooner was not meant for the words. */
const SHORTEST_READ_MS = 100;
/** Milliseconds in which words do not go on twice. */
const REPEAT_PAUSE_MS = 2000;

/** Size and height of the guide's figure; after a victory the winner stands there instead. */
const STANDING = { scale: 0.9, y: 85 };
const ASIDE = { scale: 0.38, y: 0 };

/** Dialogue of the guide, which a tap continues. */
export class NewGuideTalkItem extends UIItem {
  private _richtext = ref(RichText, 'talkBg/richtext');
  private _headIcon = ref(Picture, 'talkBg/headIcon');

  private _text = '';
  private _showTime = 0;
  private _nextCall: (() => void) | null = null;
  /** When each text was last accepted. */
  private readonly _tapTimes = new Map<string, number>();

  override onLoad(): void {
    super.onLoad();
    const speaker = StaticData.instance.general.getItemById(WEN_FENG_QING_ID);
    if (speaker) {
      this._headIcon.path = VexaPath.IMAGES_UI + speaker.icon.replace(/\.\w+$/, '_large');
    }
  }

  showTalk(text: string, next_call: () => void): void {
    const speaker = StaticData.instance.general.getItemById(WEN_FENG_QING_ID);
    const isVictory = UIManager.instance.getView(ViewModule.BATTLE_RESULT_VIEW) !== null;
    Object.assign(this._headIcon.node, isVictory ? ASIDE : STANDING);
    this.node.active = true;
    this._text = text;
    this._nextCall = next_call;
    this._showTime = DateTimeUtil.getNowTime();
    this._richtext.text = `<color=#ffff00>${speaker?.name ?? ''}：</c>${text}`;
  }

  onTap(): void {
    const now = DateTimeUtil.getNowTime();
    const last = this._tapTimes.get(this._text) ?? Number.NEGATIVE_INFINITY;
    if (now - this._showTime < SHORTEST_READ_MS || now - last < REPEAT_PAUSE_MS) {
      return;
    }
    this._tapTimes.set(this._text, now);
    this.node.active = false;
    this._nextCall?.();
  }
}
