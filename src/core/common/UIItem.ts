import { StringUtil } from '@/utils/StringUtil';
import { Listening } from './Listening';

/** A list entry, tip or panel that its owner fills; the view manager does not open it. */
export abstract class UIItem extends Listening {
  override onLoad(): void {
    StringUtil.convertLanguage(this.node);
  }

  init(..._params: unknown[]): void {}
}
