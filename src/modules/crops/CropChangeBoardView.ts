/*
 * Lets the player edit one of two corps texts and hands the result to the function given to init,
 * which decides what happens with it. init has to run before start, because start fills the title,
 * the nodes and the field from the stored values.
 */
import { limits } from '@/config/settings';
import { UIView } from '@/core/common/UIView';
import { CropsDetailPanelTypeEnum as Kind } from '@/core/enum/CropsEnum';
import { EditBox, Label, Node, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { StringUtil } from '@/utils/StringUtil';

/** Editor for the public text or the board of a corps. */
export class CropChangeBoardView extends UIView {
  private _title = ref(Label, 'container/title');
  private _declarationNode = ref(Node, 'container/declarationNode');
  private _boardNode = ref(Node, 'container/boardNode');
  private _field = ref(EditBox, 'container/edit_back/edit_box');

  private _type = Kind.BOARD;
  private _text = '';
  private _apply: ((text: string) => void) | null = null;

  override init(type: Kind, text: string, apply: (text: string) => void): void {
    this._type = type;
    this._text = text;
    this._apply = apply;
  }

  override start(): void {
    super.start();
    const isBoard = this._type === Kind.BOARD;
    this._title.text = getText(isBoard ? '1158' : '1057');
    this._declarationNode.active = !isBoard;
    this._boardNode.active = isBoard;
    this._field.text = this._text;
  }

  onChange(): void {
    const { text } = this._field;
    // An empty field keeps the editor open. Spaces alone count as text and pass.
    if (!text) {
      inform('user.alert22');
      return;
    }
    // Any kind other than DECLARATION gets the limit of the board.
    const limit =
      this._type === Kind.DECLARATION
        ? limits.MAX_CROPS_DECLARE_MSG_LEN
        : limits.MAX_CROPS_BOARD_MSG_LEN;
    // Words are masked before the cut, so the limit holds for the text that is really handed over.
    const masked = StaticData.instance.checkSensitiveWord(text).str;
    this._apply?.(StringUtil.subStringByLen(masked, limit));
    this.disposeSelf();
  }
}
