import { Fragment, useState } from 'react';
import type { ReactNode } from 'react';
import { CustomRefreshIndicator } from '../ui_library/page/custom_refresh_indicator';
import { PageScrollView } from '../ui_library/page/page_scroll';
import type { TabScroll } from './tab_scroll';

/** A tab that reloads when the customer pulls it down. It then remounts its children, which load their own data. */
export function RefreshableTab({
  topPadding = 0,
  onScroll,
  children,
}: TabScroll & { children: ReactNode }) {
  const [version, setVersion] = useState(0);
  return (
    <CustomRefreshIndicator
      displacement={topPadding + 40}
      onRefresh={() => setVersion((previous) => previous + 1)}
    >
      <PageScrollView
        onScroll={onScroll}
        scrollEventThrottle={1}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingTop: topPadding + 16, paddingBottom: 16 }}
      >
        <Fragment key={version}>{children}</Fragment>
      </PageScrollView>
    </CustomRefreshIndicator>
  );
}
