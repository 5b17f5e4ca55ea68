import type { ContentResponse } from '../../model/content/content_response';
import type { LabelScanRules } from '../../model/label_scan/label_scan_rules';
import { textsOf } from '../../services/content_texts';
import { HeapService } from '../../services/heap_service';
import { silent } from '../../services/http/back_end_call';
import { RuleService } from '../../services/rule_service';
import { reportError } from '../../shared/error_reporter';
import type { Caller } from '../bloc_event_state_base';

const page = 'mobile-app-label-scan-rules.html';

/**
 * Loads the editors' settings for label scans. A setting that is missing or can't be loaded keeps its previous value.
 */
export async function readScanRules(
  previous: LabelScanRules,
  caller: Caller,
): Promise<LabelScanRules> {
  const content = await RuleService.instance().fetchContentResponse(page, caller, silent);
  const rules = content ? readRules(content, previous) : previous;
  HeapService.instance().track('scan_page_layout', {
    properties: () => rules.buildEventProperties(),
  });
  return rules;
}

function readRules(content: ContentResponse, previous: LabelScanRules): LabelScanRules {
  let rules = previous;
  try {
    for (const [name, text] of textsOf(content)) rules = rules.withText(name, text);
  } catch (error) {
    reportError(error);
  }
  return rules;
}
