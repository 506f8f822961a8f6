import type { GeneralBeautyHeadItem } from './GeneralBeautyHeadItem';

/** Selected head of a column after another head has announced its selection. */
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
