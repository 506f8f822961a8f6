import { UIItem } from '@/core/common/UIItem';

/** Lets a screen keep a number and a value on one of its nodes. */
export class CustomData<Data = unknown> extends UIItem {
  index = 0;
  data: Data | null = null;
}
