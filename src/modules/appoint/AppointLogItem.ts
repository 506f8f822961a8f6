import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { Label, Node, ref } from '@/engine';
import { getText } from '@/utils/getText';

/** A line of a log: who, if that is told, has got what. */
export class AppointLogItem extends UIItem {
  private _title = ref(Label);
  private _lord = ref(Node);
  private _tips = ref(Label);
  private _content = ref(Label);

  refresh(content: string, color: number = ColorConfig.WHITE, title = ''): void {
    this._title.text = title;
    this._lord.active = title !== '';
    this._tips.text = getText('dialog.appoint.text15');
    this._content.text = content;
    this._content.node.color = color;
  }
}
