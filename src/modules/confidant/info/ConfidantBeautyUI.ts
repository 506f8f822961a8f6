/*
 * Shows one lady at full size with her animation and a line of speech that fades from view after a
 * few seconds. init just stores the record, and onLoad draws from it, so init has to come first;
 * without a record the scene is merely scaled. The line is chosen at random from those for her
 * temper and friendship level.
 */
import { UIView } from '@/core/common/UIView';
import { UIManager } from '@/core/manager/UIManager';
import { Align, Animator, Label, Node, ref } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { playAsyncAni } from '@/utils/asyncPictures';
import { placeAlone, shiftOf } from '../famousLadies';
import { clipOf } from '../ladyPictures';
import { LivingLady } from './LivingLady';

/** Seconds for which her speech stays. */
const SPEECH_TIME = 4;
/** Highest friendship levels for the lines of a stranger and of an acquaintance. */
const BANDS = [9, 35] as const;
/**
 * Lines to choose from for each temper and band.
 */
const VARIANTS = 3;

/** Screen of a famous lady, without controls. */
export class ConfidantBeautyUI extends UIView {
  private _place = ref(Align, 'place');
  private _beautyAni = ref(Animator, 'place/beautyAni');
  private _lady = ref(LivingLady, 'place/beautyAni');
  private _scene = ref(Node, 'scene');
  private _talkNode = ref(Node, 'talkNode');
  private _talkLb = ref(Label, 'talkNode/talkLb');

  private _confidantData: ConfidantData | null = null;

  override init(record: ConfidantData): void {
    this._confidantData = record;
  }

  override onLoad(): void {
    super.onLoad();
    // The factor is at least 1, so the scene may grow but does not shrink.
    this._scene.scale *= Math.max(1, UIManager.instance.getMaxScaleByNode(this._scene));
    if (this._confidantData) {
      this._showTalk(this._confidantData);
      this._showAni(this._confidantData);
    }
  }

  private _showTalk({ dearLv, temperaType }: ConfidantData): void {
    // Counts the limits she has passed: level 9 gives band 1, level 10 gives 2 and level 36 gives
    // 3.
    const band = 1 + BANDS.filter((last) => dearLv > last).length;
    const variant = 1 + Math.floor(VARIANTS * Math.random());
    // The id is the three numbers written side by side, so temper 2, band 3 and variant 1 give
    // "231".
    const row = StaticData.instance.womenSpeakTalkJson.getItemById(
      `${temperaType}${band}${variant}`,
    );
    this._talkNode.active = row !== null;
    this._talkLb.text = row?.content ?? '';
    this.scheduleOnce(() => {
      this._talkNode.active = false;
    }, SPEECH_TIME);
  }

  private _showAni(record: ConfidantData): void {
    const place = placeAlone(record.id);
    const shift = shiftOf(record.id);
    playAsyncAni(this._beautyAni, clipOf(record));
    this._lady.show(record, { x: -shift.x, y: -shift.y });
    this._place.node.x = place?.x ?? 0;
    // A lady without a place of her own stands at x 0 and has no bottom distance set.
    this._place.bottom = place?.y ?? null;
  }
}
