import { Fragment, useState } from 'react';
import type { ReactNode } from 'react';
import { CustomRefreshIndicator } from '../ui_library/page/custom_refresh_indicator';
import { PageScrollView } from '../ui_library/page/page_scroll';
import type { TabScroll } from './tab_scroll';

/** A tab whose parts load by themselves. When it is pulled down, all of them begin anew. */
export function RenewedTab({
  topRoom = 0,
  onScroll,
  children,
}: TabScroll & { children: ReactNode }) {
  const [edition, setEdition] = useState(0);
  return (
    <CustomRefreshIndicator
      displacement={topRoom + 40}
      onRefresh={() => setEdition((former) => former + 1)}
    >
      <PageScrollView
        onScroll={onScroll}
        scrollEventThrottle={1}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingTop: topRoom + 16, paddingBottom: 16 }}
      >
        <Fragment key={edition}>{children}</Fragment>
      </PageScrollView>
    </CustomRefreshIndicator>
  );
}
