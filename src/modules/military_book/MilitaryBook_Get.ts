import { UIView } from '@/core/common/UIView';
import { WonStage } from '@/core/common/WonStage';
import { ref } from '@/engine';
import { largePicture } from '@/static_data/picturePath';
import { getText } from '@/utils/getText';
import { describeSkill, rowAt } from './books';

const LEVEL = 1;
const QUALITY = 6;

/** A book has just been put together from its fragments. */
export class MilitaryBook_Get extends UIView {
  private _stage = ref(WonStage, 'won');

  override init(book: number): void {
    const row = rowAt(book, 1, 0);
    this._stage.present(
      {
        title: getText('won.book'),
        // On the stage a name needs no marks.
        name: row?.name.replace(/[《》]/g, '') ?? '',
        quality: QUALITY,
        picture: largePicture(row?.icon ?? ''),
        signature: 'page',
        saying: describeSkill(row, LEVEL),
      },
      () => this.disposeSelf(),
    );
  }
}
