import { useState } from 'react';
import { strings } from '../services/string_service';
import { usePage } from '../widgets/navigation/page_state';
import { TabPage } from '../widgets/ui_library/page/tab_page';
import { AppText } from '../widgets/ui_library/text/app_text';
import { AppTextField } from '../widgets/ui_library/fields/app_text_field';

export function SearchPage() {
  usePage({ pageName: 'search', resetTimersOnInit: false });
  const [searchText, setSearchText] = useState('');
  const { searchHint, searchSoon } = strings.tabs;
  return (
    <TabPage title={strings.shared.search}>
      <AppTextField
        aria-label={searchHint}
        placeholder={searchHint}
        value={searchText}
        onChangeText={setSearchText}
        returnKeyType="search"
      />
      <AppText>{searchSoon}</AppText>
    </TabPage>
  );
}
