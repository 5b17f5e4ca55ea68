import type { OptimisticValue } from '../../../blocs/pieces/optimistic_value';
import { useIsSlow } from '../progress/use_is_slow';
import { AutoSizeText } from '../text/auto_size_text';
import type { AutoSizeTextProps } from '../text/use_full_size';
import { ButtonType } from './button_enums';
import { CustomButton } from './custom_button';
import type { CustomButtonProps } from './custom_button';

/** A button to follow a person or join a group, or to undo that. Shows a spinner if saving takes long. */
export function FollowButton({
  toggle: { isSaving, shown: isFollowed },
  label,
  type = isFollowed ? ButtonType.secondary : ButtonType.primary,
  accessibilityLabel = label,
  textProps = { minFontSize: 8 },
  ...button
}: {
  toggle: Pick<OptimisticValue, 'isSaving' | 'shown'>;
  label: string;
  type?: ButtonType;
  textProps?: Pick<AutoSizeTextProps, 'maxLines' | 'minFontSize'>;
} & Pick<
  CustomButtonProps,
  'accessibilityLabel' | 'color' | 'eventName' | 'eventProperties' | 'onPressed' | 'size' | 'style'
>) {
  const isSlow = useIsSlow(isSaving);
  return (
    <CustomButton
      {...button}
      type={type}
      accessibilityLabel={accessibilityLabel}
      isBusy={isSlow}
      ignoresDoubleTap
    >
      <AutoSizeText {...textProps}>{label}</AutoSizeText>
    </CustomButton>
  );
}
