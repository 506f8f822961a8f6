import type { GeneralBeautyHeadItem } from './GeneralBeautyHeadItem';

/** Of the heads in a column one is chosen. Gives that one, after another has announced itself. */
export function selectHead(
  old: GeneralBeautyHeadItem | null,
  head: GeneralBeautyHeadItem,
): GeneralBeautyHeadItem {
  if (!old) {
    return head;
  }
  if (!old.beautyData || old.beautyData.id === head.beautyData?.id) {
    return old;
  }
  old.selectStatus(false);
  return head;
}
