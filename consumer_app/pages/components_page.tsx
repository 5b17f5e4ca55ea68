import { ScrollView, StyleSheet, View } from 'react-native';
import { useHorizontalPagePadding } from '../shared/use_horizontal_page_padding';
import { ButtonsSection } from '../widgets/gallery/buttons_section';
import { CardsSection } from '../widgets/gallery/cards_section';
import { demoEvent } from '../widgets/gallery/demo_button';
import { FieldsSection } from '../widgets/gallery/fields_section';
import { FilmsSection } from '../widgets/gallery/films_section';
import { IconsSection } from '../widgets/gallery/icons_section';
import { OfferPagesSection } from '../widgets/gallery/offer_pages_section';
import { MessagesSection } from '../widgets/gallery/messages_section';
import { OrdersSection } from '../widgets/gallery/orders_section';
import { ReservationSection } from '../widgets/gallery/reservation_section';
import { RowsSection } from '../widgets/gallery/rows_section';
import { ShelvesSection } from '../widgets/gallery/shelves_section';
import { SignupSection } from '../widgets/gallery/signup_section';
import { SkeletonsSection } from '../widgets/gallery/skeletons_section';
import { TasteSection } from '../widgets/gallery/taste_section';
import { TextsSection } from '../widgets/gallery/texts_section';
import { WallSection } from '../widgets/gallery/wall_section';
import { CustomAppBar } from '../widgets/ui_library/page/custom_app_bar';
import { showSnackBar } from '../widgets/ui_library/messages/snack_bar_host';

/** Shows every shared component in its states. Development builds only. */
export function ComponentsPage() {
  const paddingHorizontal = useHorizontalPagePadding();
  return (
    <View style={styles.page}>
      <CustomAppBar
        title="Components"
        actionIcon="info"
        actionLabel="About"
        eventActionName={demoEvent}
        action={() => showSnackBar('Every shared component in its states')}
      />
      <ScrollView contentContainerStyle={{ paddingHorizontal }} keyboardShouldPersistTaps="handled">
        <ButtonsSection />
        <MessagesSection />
        <FieldsSection />
        <RowsSection />
        <TextsSection />
        <SkeletonsSection />
        <IconsSection />
        <TasteSection />
        <CardsSection />
        <OrdersSection />
        <ShelvesSection />
        <SignupSection />
        <ReservationSection />
        <OfferPagesSection />
        <WallSection />
        <FilmsSection />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
