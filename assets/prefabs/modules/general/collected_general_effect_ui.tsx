/*
 * Presents a newly collected general on a dimmed screen, using a Won panel that starts hidden.
 */
import { onScreen } from '@/core/common/onScreen';
import { Won } from '@/core/common/Won';
import { CollectedGeneralEffectView } from '@/modules/general/skin/CollectedGeneralEffectView';
import { Dim, Title } from '@/theme';

/**
 * effect_node is empty and scaled by 5, so whatever is attached there appears five times as large.
 */
export default (
  <node name="collected_general_effect_ui" size="full">
    <CollectedGeneralEffectView />
    <Dim name="mask" />
    <Won name="bg" active={false} isHasty picture="avatar" word="title">
      <Title name="name" size={40} {...onScreen(1040, 582)} />
    </Won>
    <node name="effect_node" y={50} scale={5} />
  </node>
);
