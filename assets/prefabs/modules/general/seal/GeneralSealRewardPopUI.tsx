/*
 * Builds the popup for a won seal from the shared `Won` panel, adding a label and a value beneath
 * the picture.
 */
import { onScreen } from '@/core/common/onScreen';
import { Won } from '@/core/common/Won';
import { GeneralSealRewardPopView } from '@/modules/general/seal/GeneralSealRewardPopView';
import { INK, Text } from '@/theme';

/**
 * The label ends at 630 and the value starts at 646, so the gap stays 16 whatever their lengths.
 */
export default (
  <node name="GeneralSealRewardPopUI" size="full">
    <GeneralSealRewardPopView />
    <Won name="panel" dim="backBtn" picture="sp" go="goBtn" goText="#5285#">
      <Text name="lbName" size={24} outline={4} align="right" {...onScreen(630, 662)} />
      <Text name="lb" size={24} color={INK.gain} outline={4} align="left" {...onScreen(646, 662)} />
    </Won>
  </node>
);
