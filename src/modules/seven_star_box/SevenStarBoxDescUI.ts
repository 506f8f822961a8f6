import { UIView } from '@/core/common/UIView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { RichText, ref } from '@/engine';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { markedText } from '@/utils/markedText';
import { StringUtil } from '@/utils/StringUtil';

/** Dark red of the headings, legible on paper. */
const HEADING = 0x8d2419;
/** Indent that aligns the later chests with the first one. */
const INDENT = '   ';

/** Rules of the seven stars. */
export class SevenStarBoxDescUI extends UIView {
  private _timeLb = ref(RichText);
  private _lb = ref(RichText);
  private _desc = ref(RichText);

  /** Shows the gold in each chest and the gold that has to be spent. */
  override init(
    startTime: number,
    endTime: number,
    chests: readonly (readonly number[])[] = [],
  ): void {
    const [start, end] = [startTime, endTime].map((time) => DateTimeUtil.secToString(time));
    const heading = StringUtil.rich(getText('sevenstar.box.help.tip.0'), HEADING);
    this._timeLb.text = `${heading}${start}~${end}`;
    this._lb.text = getText('sevenstar.box.help.tip.2');
    this._desc.text = chests
      .map(([value, goal], index) => {
        const rule = markedText('sevenstar.box.help.tip.3', goal, value);
        return `${index === 0 ? '4.' : INDENT}${rule}<br/>`;
      })
      .join('');
  }

  override onLoad(): void {
    super.onLoad();
    this.node.setSize(UIManager.instance.realWidth, UIManager.instance.realHeight);
  }

  onClose(): void {
    UIManager.instance.hide(ViewModule.SEVENSTAR_BOX_DESC_VIEW);
  }
}
