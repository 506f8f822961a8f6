/*
 * An explanation dialog whose text rows are made from a single template handed to
 * DemotionGeneralExplainView.
 */
import { HelpBoard } from '@/core/common/HelpFrame';
import { DemotionGeneralExplainView } from '@/modules/general/demotion/DemotionGeneralExplainView';
import { Dim, ON_PAPER, Rich } from '@/theme';

/**
 * A ready element, not a component, since it is passed on as a value. Its x is minus half the
 * width, -668 / 2 = -334, which centres the left-aligned text.
 */
const row = (
  <Rich
    name="row"
    size={21}
    color={ON_PAPER.color}
    width={668}
    lineHeight={31}
    align="left"
    x={-334}
  />
);

export default (
  <node name="demotion_explain_view" size="full">
    <DemotionGeneralExplainView _preExplainRow={row} />
    <Dim />
    <HelpBoard name="container" title="#6153#" list="rows" onClose="disposeSelf" />
  </node>
);
