import { UIItem } from '@/core/common/UIItem';
import { RichText, ref } from '@/engine';

/** Around the text, on both sides together. */
const MARGIN = { width: 44, height: 32 };

/** A tip with nothing but a text. */
export class TextTipsItem extends UIItem {
  private _des = ref(RichText, 'des');
  private _text = '';

  override init(text: string): void {
    this._text = text;
  }

  override onLoad(): void {
    this._des.text = this._text;
    const { width, height } = this._des.node;
    this.node.setSize(width + MARGIN.width, height + MARGIN.height);
  }
}
