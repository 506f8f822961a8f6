/*
 * Builds the frame of the merchant's screen: the moonlit stall with its keeper and greeting, a
 * head bar, two tabs and an empty content node between them. The full-size input block keeps
 * touches from reaching what lies behind.
 */
import { onPage } from '@/core/common/onPage';
import { BlockInput, Picture } from '@/engine';
import { BusinessmanView } from '@/modules/businessman/BusinessmanView';
import { StallKeeper } from '@/modules/shop/StallKeeper';
import { HeadBar, ON_PAPER, Part, Text, TopTabs } from '@/theme';

/** Colour of the moonlight over the empty stall. */
const MOONLIGHT = 0x8ea4d0;
/** The stall is laid out from the middle of a tab. */
const STALL = -50;

/**
 * The stall and the content node share one offset, so page coordinates mean the same place in
 * both. The backdrop takes the offset back, -50 + 50 = 0, and stays centred.
 */
export default (
  <node name="secret_businessman_view" size="full">
    <BusinessmanView />
    <BlockInput />
    <node name="stall" y={STALL}>
      <node name="scene" size={[1600, 900]} y={-STALL} color={MOONLIGHT}>
        <Picture sizing="custom" path="ui/scenes/shop/stall" />
      </node>
      <StallKeeper who="zuoci" />
      <Part part="ui/kit/speechBubble" name="speech" size={[264, 100]} {...onPage(150, 180)}>
        <Text text="#superbusiness.hello#" {...ON_PAPER} width={236} lineHeight={28} y={8} />
      </Part>
    </node>
    <HeadBar title="#superbusiness.title#" close="exit" onClose="onExit" />
    <node name="content" y={STALL} />
    <TopTabs
      name="btn_group"
      texts={['#superbusiness.tab.material#', '#superbusiness.tab.equipment#']}
      check="onTab"
      x={87 - 640}
      y={360 - 91}
    />
  </node>
);
