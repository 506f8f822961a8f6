/*
 * Builds a help page from a picture, titled sections and a closing text, inside the shared
 * HelpFrame with a button for the preview.
 */
import { HelpFrame, HelpSection } from '@/core/common/HelpFrame';
import { ON_PAPER, PictureFrame, Rich } from '@/theme';

/**
 * The last section gives only its heading; its body is the Rich text after it, so the two must
 * stay together. At 668 wide from -334 that text is centred on the page.
 */
export default (
  <HelpFrame name="help_text" title="#17032#" button={{ name: 'btn_preview', text: '#17033#' }}>
    <PictureFrame size={[700, 184]} picture="images/MapBg/help" />
    <HelpSection title="#17034#" texts={['#17035#']} />
    <HelpSection title="#17036#" texts={['#17037#']} />
    <HelpSection title="#17038#" texts={['#17039#', '#17040#']} />
    <HelpSection title="#17041#" texts={['#17042#']} />
    <HelpSection title="#17043#" texts={['#17044#']} />
    <HelpSection title="#17045#" texts={[]} />
    <Rich
      text="#17046#"
      size={21}
      color={ON_PAPER.color}
      width={668}
      lineHeight={31}
      align="left"
      x={-334}
    />
  </HelpFrame>
);
