/*
 * Builds the rules page as a help board with titled sections of text. Paragraphs appear in array
 * order, and `#50226#` stands third in the first section, so sorting the keys by number would
 * change the reading order.
 */
import { HelpBoard, HelpSection } from '@/core/common/HelpFrame';
import { SupremacyRuleView } from '@/modules/role_attr/SupremacyRuleView';
import { Dim } from '@/theme';

export default (
  <node name="supremacy_rule_view" size="full">
    <SupremacyRuleView />
    <Dim />
    <HelpBoard title="#3947#" onClose="onClose">
      <HelpSection title="#50200#" texts={['#50201#', '#50202#', '#50226#', '#50203#']} />
      <HelpSection title="#50204#" texts={['#50205#']} />
      <HelpSection title="#50206#" texts={['#50207#']} />
      <HelpSection title="#50208#" texts={['#50209#']} />
      <HelpSection title="#50210#" texts={['#50211#']} />
      <HelpSection title="#50212#" texts={['#50213#']} />
    </HelpBoard>
  </node>
);
