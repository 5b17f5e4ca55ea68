import type { ContentResponse } from '../../model/content/content_response';
import { HomeRules } from '../../model/home/home_rules';
import { textsOf } from '../../services/content_texts';
import { HeapService } from '../../services/heap_service';
import { RuleService } from '../../services/rule_service';
import type { ContentOptions } from '../../services/rule_service';
import type { Caller } from '../bloc_event_state_base';
import type { HomeUpdate } from './home_content';

const page = 'app-home-page-rules.html';

export async function* loadRules(
  caller: Caller,
  previous: HomeRules,
  options: ContentOptions,
): AsyncGenerator<HomeUpdate> {
  const content = await RuleService.instance().fetchContentResponse(page, caller, options);
  const rules = content ? readRules(content) : previous;
  HeapService.instance().track('home_page_shelf_visibility', {
    properties: () => ({ visible: String(rules.showHomeShelves) }),
  });
  yield { rules };
}

/** Parses the editors' rules for the home tab, and stops at the first invalid one. */
function readRules(content: ContentResponse): HomeRules {
  const rules = new HomeRules();
  try {
    for (const [name, text] of textsOf(content)) rules.setText(name, text);
  } catch (error) {
    const { message, stack } = error as Error;
    HeapService.instance().track('home_shelves_test_error', {
      properties: () => ({ error: message, stack_trace: stack }),
    });
  }
  return rules;
}
