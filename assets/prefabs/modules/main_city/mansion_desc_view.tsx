/*
 * Lays out the help text of the mansion as titled sections inside the common help frame.
 */
import { HelpFrame, HelpSection } from '@/core/common/HelpFrame';
import { CommonConfig } from '@/core/config/CommonConfig';

/**
 * Read once when the module loads, and built into the sentences about the stables and the
 * confidants, so the levels named there follow the configuration.
 */
const { STABLE_LIMIT, CONFIDANT_LIMIT } = CommonConfig;

export default (
  <HelpFrame name="mansion_desc_view" title="府邸说明">
    <HelpSection
      title="府邸"
      texts={['主公的家宅。家眷、子嗣与良驹皆居于此，各有所长，可助主公成就大业。']}
    />
    <HelpSection
      title="马厩"
      texts={[`主公达到${STABLE_LIMIT}级后开放。`, '驯养良驹，提升其品质与血统，为武将增添属性。']}
    />
    <HelpSection
      title="红颜"
      texts={[
        `主公达到${CONFIDANT_LIMIT}级后开放。`,
        '寻访佳人，与之交谈、赠礼，亲密愈深，加成愈高。',
        '情投意合者，可结为连理。',
      ]}
    />
    <HelpSection title="夫人" texts={['成婚之后，可与夫人相伴，共育子嗣。']} />
    <HelpSection title="学堂" texts={['子嗣出生后送入学堂，延请名师教导，日后可为一方之将。']} />
  </HelpFrame>
);
