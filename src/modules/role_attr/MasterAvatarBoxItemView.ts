import { picturePath } from '@/static_data/picturePath';
import { ChestBoxItemView } from '../main_city/ChestBoxItemView';

/** A portrait to be chosen from a chest. */
export class MasterAvatarBoxItemView extends ChestBoxItemView {
  protected override pathOf(icon: string): string {
    return picturePath(icon);
  }
}
