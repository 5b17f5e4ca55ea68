import { useState } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, useWindowDimensions } from 'react-native';
import type { TextRole } from '../app_theme_data';
import { alertRed, brandBlue, placeholderGrey, separatorGrey } from '../shared/app_colors';
import { AppPadding } from '../shared/app_padding';
import { useTheme } from '../shared/theme_context';
import { AppIcon } from '../widgets/icons/app_icon';
import { iconShapes } from '../widgets/icons/icon_shapes';
import type { IconName } from '../widgets/icons/icon_shapes';
import { PasswordField } from '../widgets/password_field';
import { CardsGallery } from '../widgets/product_cards/cards_gallery';
import { CustomShimmer } from '../widgets/shimmer/custom_shimmer';
import { ShimmerBox, ShimmerTextHeader, ShimmerTextLine } from '../widgets/shimmer/shimmer_shapes';
import {
  ShimmerAlertDialog,
  ShimmerContact,
  ShimmerMenuItem,
  ShimmerNotification,
  ShimmerParagraph,
} from '../widgets/shimmer/shimmer_skeletons';
import { showAlertDialog } from '../widgets/ui_library/alert_dialog';
import { AppText } from '../widgets/ui_library/app_text';
import { AutoSizeText } from '../widgets/ui_library/auto_size_text';
import { ButtonSize, ButtonType } from '../widgets/ui_library/button_enums';
import { ContactDetails } from '../widgets/ui_library/contact_details';
import { CustomAppBar } from '../widgets/ui_library/custom_app_bar';
import { CustomBanner } from '../widgets/ui_library/custom_banner';
import { CustomButton } from '../widgets/ui_library/custom_button';
import type { CustomButtonProps } from '../widgets/ui_library/custom_button';
import { CustomDropdownButton } from '../widgets/ui_library/custom_dropdown_button';
import { CustomListHeader } from '../widgets/ui_library/custom_list_header';
import { ActionListTile, CustomListTile } from '../widgets/ui_library/custom_list_tile';
import { showDialog } from '../widgets/ui_library/dialog';
import { ErrorText } from '../widgets/ui_library/error_text';
import {
  ButtonFetchingIndicator,
  FetchingIndicator,
} from '../widgets/ui_library/fetching_indicator';
import { Form, useFocusNode, useForm } from '../widgets/ui_library/form';
import { FormInputField } from '../widgets/ui_library/form_input_field';
import { HideableTextField } from '../widgets/ui_library/hideable_text_field';
import { RadioRow } from '../widgets/ui_library/radio_row';
import { Separator } from '../widgets/ui_library/separator';
import { showSnackBar } from '../widgets/ui_library/snack_bar';
import { TextLink } from '../widgets/ui_library/text_link';
import { TextOverflowDetector } from '../widgets/ui_library/text_overflow_detector';
import { TrailingIconListTile } from '../widgets/ui_library/trailing_icon_list_tile';

const eventName = 'try_component';

const DemoButton = (props: Partial<CustomButtonProps>) => (
  <CustomButton eventName={eventName} onPressed={() => {}} type={ButtonType.primary} {...props}>
    {props.children}
  </CustomButton>
);

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <AppText role="displaySmall" isHeading>
        {title}
      </AppText>
      {children}
    </View>
  );
}

/** Every shared component in its states, for development. */
export function ComponentsPage() {
  const paddingHorizontal = AppPadding.horizontalPagePadding(useWindowDimensions());
  return (
    <View style={styles.page}>
      <CustomAppBar
        title="Components"
        actionIcon="info"
        actionLabel="About"
        eventActionName={eventName}
        action={() => showSnackBar('Every shared component in its states')}
      />
      <ScrollView contentContainerStyle={{ paddingHorizontal }} keyboardShouldPersistTaps="handled">
        <Buttons />
        <Messages />
        <Fields />
        <Rows />
        <Texts />
        <Skeletons />
        <Icons />
        <CardsGallery />
      </ScrollView>
    </View>
  );
}

function Buttons() {
  return (
    <Section title="Buttons">
      {Object.values(ButtonSize).map((size) => (
        <DemoButton key={size} size={size}>
          {size}
        </DemoButton>
      ))}
      <DemoButton type={ButtonType.secondary}>Outlined</DemoButton>
      <DemoButton type={ButtonType.secondary} color={brandBlue}>
        Outlined in blue
      </DemoButton>
      <DemoButton type={ButtonType.secondary} applied color={brandBlue}>
        Applied
      </DemoButton>
      <DemoButton elevation={2} selectedElevation={0} color="white" textColor="black">
        Raised
      </DemoButton>
      <DemoButton disabled onDisablePressed={() => showSnackBar('Not yet')}>
        Disabled, with an answer
      </DemoButton>
      <DemoButton disabled>Disabled</DemoButton>
      <DemoButton disabled type={ButtonType.secondary}>
        Disabled
      </DemoButton>
      <DemoButton accessibilityLabel="Saving">
        <ButtonFetchingIndicator color="white" strokeWidth={2} />
      </DemoButton>
      <DemoButton size={ButtonSize.smallest} style={styles.narrow}>
        <AutoSizeText>Add to basket £11.99</AutoSizeText>
      </DemoButton>
      <DemoButton type={ButtonType.icon} color={brandBlue} accessibilityLabel="Share">
        <AppIcon name="share" />
      </DemoButton>
      <FetchingIndicator />
    </Section>
  );
}

function Messages() {
  const [answer, setAnswer] = useState<string>();
  const ask = async () => {
    const removes = await showAlertDialog<boolean>({
      title: 'Remove address?',
      content: 'This will permanently remove 12 Orchard Lane from your addresses.',
      buttons: [
        { label: 'Cancel', result: false },
        { label: 'Remove', result: true, color: alertRed },
      ],
    });
    setAnswer(String(removes));
  };
  const insist = () =>
    void showAlertDialog({
      title: 'Whoops!',
      content: Array.from({ length: 40 }, (_, line) => `Line ${line + 1}`).join('\n'),
      buttons: [{ label: 'Ok' }],
      dismissible: false,
    });
  return (
    <Section title="Messages">
      <DemoButton onPressed={() => void ask()}>Dialog</DemoButton>
      {answer !== undefined && <AppText>Answer: {answer}</AppText>}
      <DemoButton onPressed={insist}>Dialog that must be answered</DemoButton>
      <DemoButton onPressed={() => void showDialog(() => <ShimmerAlertDialog />)}>
        Dialog that loads
      </DemoButton>
      <DemoButton onPressed={() => showSnackBar('Copied!')}>Snack bar</DemoButton>
      <DemoButton
        onPressed={() =>
          showSnackBar('Aldavero Reserva removed from your basket', {
            action: { label: 'UNDO', onPress: () => showSnackBar('It is back') },
            replacesCurrent: true,
          })
        }
      >
        Snack bar with an action
      </DemoButton>
      <DemoButton
        onPressed={() =>
          showSnackBar('Could not update password at this time', { color: alertRed })
        }
      >
        Red snack bar
      </DemoButton>
    </Section>
  );
}

const quantities = [6, 12, 18, 24].map((value) => ({ value, text: `${value} bottles` }));

function Fields() {
  const form = useForm();
  const [texts, setTexts] = useState({ email: '', secret: '', name: '', town: '', password: '' });
  const bind = (name: keyof typeof texts) => ({
    value: texts[name],
    onChangeText: (text: string) => setTexts((all) => ({ ...all, [name]: text })),
  });
  const secret = useFocusNode();
  const name = useFocusNode();
  const town = useFocusNode();
  const password = useFocusNode();
  const [quantity, setQuantity] = useState<number>();
  const submit = () =>
    showSnackBar(form.validate() ? 'All fields are valid' : 'Some fields are not');

  return (
    <Section title="Fields">
      <Form form={form} onSubmit={submit}>
        <HideableTextField
          {...bind('email')}
          hintText="Email"
          isPassword={false}
          keyboardType="email-address"
          textInputAction="next"
          onFieldSubmitted={() => secret.current?.focus()}
        />
        <HideableTextField
          {...bind('secret')}
          focusNode={secret}
          hintText="Password"
          isPassword
          validate
          textInputAction="go"
        />
        <FormInputField
          {...bind('name')}
          title="Full name"
          hintText="As it stands on your card"
          fieldErrorMessage="Please enter your name"
          autofocus={false}
          fieldFocusNode={name}
          nextFieldFocusNode={town}
        />
        <FormInputField
          {...bind('town')}
          title="Town (optional)"
          hintText="Town"
          isOptionalField
          autofocus={false}
          decoration={{ borderColor: placeholderGrey }}
          fieldFocusNode={town}
          nextFieldFocusNode={password}
        />
        <PasswordField {...bind('password')} focusNode={password} />
        <DemoButton onPressed={submit}>Check</DemoButton>
      </Form>
      <CustomDropdownButton
        value={quantity}
        items={quantities}
        onChanged={setQuantity}
        hint="Quantity"
        label="Case size"
      />
      <CustomDropdownButton value={12} items={quantities} onChanged={() => {}} disabled />
    </Section>
  );
}

function Rows() {
  const [place, setPlace] = useState('porch');
  return (
    <Section title="Rows">
      <CustomListHeader title="A section of a list" />
      <CustomListTile title="A plain tile" eventName={eventName} />
      <Separator />
      <ActionListTile text="Opens something" largeText onTap={() => {}} eventName={eventName} />
      <ActionListTile text="Opens something else" onTap={() => {}} eventName={eventName} />
      <TrailingIconListTile
        title="Track my wine"
        imagePath="images/subscriptions/track_my_wine_icon.svg"
        smallTitle
        onTap={() => showSnackBar('On its way')}
        eventName={eventName}
      />
      <TrailingIconListTile
        title="My groups"
        imagePath="images/profile/groups.png"
        onTap={() => {}}
        eventName={eventName}
      />
      <Separator thickness={4} rounded spacingMultiplier={2} />
      <View role="radiogroup" aria-label="Safe place">
        <RadioRow label="Porch" value="porch" groupValue={place} onChanged={setPlace} />
        <RadioRow label="Garage" value="garage" groupValue={place} onChanged={setPlace} />
      </View>
      <CustomBanner message="SAVE £20" textStyle={{ color: 'white', fontSize: 14 }}>
        <View style={styles.offer}>
          <AppText>An offer</AppText>
        </View>
      </CustomBanner>
    </Section>
  );
}

function Texts() {
  const { text } = useTheme();
  const [overflows, setOverflows] = useState(false);
  const story = 'The vines stand on a slope of red clay, an hour from the sea.';
  return (
    <Section title="Texts">
      {Object.keys(text).map((role) => (
        <AppText key={role} role={role as TextRole}>
          {role}
        </AppText>
      ))}
      <AutoSizeText role="displayMedium">
        A heading that shrinks until it fits on one line
      </AutoSizeText>
      <AutoSizeText role="headlineMedium" maxLines={2} style={styles.narrow}>
        A heading that shrinks until it fits on two lines
      </AutoSizeText>
      <TextOverflowDetector text={story} onResult={setOverflows}>
        <AppText>{story}</AppText>
      </TextOverflowDetector>
      <AppText>{overflows ? 'Needs more than a line' : 'Fits on one line'}</AppText>
      <TextLink text="Opening hours" onTap={() => showSnackBar('From nine to five')} />
      <ContactDetails />
      <ErrorText onTap={() => showSnackBar('Trying again')} />
    </Section>
  );
}

function Skeletons() {
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <Section title="Skeletons">
      <CustomShimmer
        isLoaded={isLoaded}
        builder={(loaded) =>
          loaded ? (
            <AppText>The content</AppText>
          ) : (
            <View>
              <ShimmerBox />
              <ShimmerTextHeader />
              <ShimmerTextLine />
            </View>
          )
        }
      />
      <DemoButton onPressed={() => setIsLoaded(!isLoaded)}>Load</DemoButton>
      <ShimmerMenuItem />
      <ShimmerParagraph />
      <ShimmerContact />
      <ShimmerNotification />
    </Section>
  );
}

const Icons = () => (
  <Section title="Icons">
    <View style={styles.icons}>
      {(Object.keys(iconShapes) as IconName[]).map((name) => (
        <View key={name} style={styles.icon}>
          <AppIcon name={name} />
          <AppText role="labelSmall" style={styles.caption}>
            {name}
          </AppText>
        </View>
      ))}
    </View>
  </Section>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  section: { gap: 16, paddingVertical: 24 },
  narrow: { alignSelf: 'center', width: 140 },
  offer: {
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: separatorGrey,
  },
  icons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  icon: { width: 108, alignItems: 'center', gap: 4 },
  caption: { textAlign: 'center' },
});
