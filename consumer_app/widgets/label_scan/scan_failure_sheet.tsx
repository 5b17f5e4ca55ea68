import { labelScanBlocProvider } from '../../blocs/label_scan_bloc';
import { selectTab } from '../../services/links/open_page';
import { useProvider } from '../../shared/provider_container';
import { useIsTablet } from '../../shared/theme_context';
import { fill } from '../../shared/fill';
import { labelScanTexts as texts } from '../../strings/uk/label_scan_texts';
import { PageSearchBarButton } from '../search/page_search_bar';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { Separator } from '../ui_library/rows/separator';
import { ScanSheet, ScanSheetText } from './scan_sheet';

/** Explains how to take a better photo, and offers a search by the wine's name. */
export function ScanFailureSheet({ close }: { close: () => void }) {
  const bloc = useProvider(labelScanBlocProvider);
  const device = useIsTablet() ? texts.tablet : texts.phone;

  const search = () => {
    bloc.track('label_scan_search_for_bottle_name');
    close();
    selectTab('/explore', { startSearch: 'true' });
  };
  return (
    <ScanSheet title={texts.noResults}>
      <ScanSheetText text={texts.tryAndRemember} isBold />
      {texts.tips.map((tip) => (
        <ScanSheetText key={tip} text={fill(tip, { device })} />
      ))}
      <CustomButton
        type={ButtonType.primary}
        eventName="label_scan_try_again"
        eventProperties={() => bloc.rules.buildEventProperties()}
        onPressed={close}
      >
        {texts.tryAgain}
      </CustomButton>
      <Separator spacingMultiplier={0} />
      <PageSearchBarButton hintText={texts.searchForName} onTap={search} />
    </ScanSheet>
  );
}
