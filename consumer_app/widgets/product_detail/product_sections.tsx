import { Fragment } from 'react';
import type { ReactElement } from 'react';
import { quantitiesToReserve } from '../../model/subscription/reservable';
import { WallPostType } from '../../model/wall_posts/wall_post_type';
import { productPageTexts } from '../../strings/uk/product_page_texts';
import { Reviews } from '../comment/reviews';
import { Section } from '../detail_page/section';
import { DetailDivider, StaticComponent } from '../detail_page/static_component';
import { Reserve } from '../reservation/reserve';
import { AboutProduct } from './about_product';
import { BestMatches } from './best_matches';
import { CustomerReview } from './customer_review';
import { InteractionOptions } from './interaction_options';
import type { InteractionOptionsProps } from './interaction_options';
import { validPricesOf } from './price_history';
import { PriceJustification } from './price_justification';
import { ProductDetailBreakdown } from './product_detail_breakdown';
import { ProductDetailIntro } from './product_detail_intro';
import { ProductDetailIntroPanel } from './product_detail_intro_panel';
import { ProductDetailProducer } from './product_detail_producer';
import { Replacements } from './replacements';

/**
 * Returns the sections of a product's page, even hidden ones, so that the list never gets longer. `LazySections`
 * renders the first few: an added section would unmount the last of them.
 */
export function productSections(props: InteractionOptionsProps): ReactElement[] {
  const { bloc, product } = props;
  const { alternateProduct, stockLevel = 0, winemakerName = '', winemakerUrl } = product;
  const { customerRating } = bloc.productDetailResponse.value ?? {};
  const isRated = customerRating?.rating !== undefined;
  const isSoldOut = stockLevel < 1;
  const nextVintages = (isShown: boolean) => (
    <Section isShown={isShown && quantitiesToReserve(product).length > 0}>
      {() => <Reserve product={product} path={props.eventPath} />}
    </Section>
  );
  return [
    <StaticComponent key="intro">
      <ProductDetailIntro product={product} />
    </StaticComponent>,
    <Fragment key="instead">
      {nextVintages(isSoldOut)}
      <Section isShown={isSoldOut && alternateProduct !== undefined}>
        {() => <Replacements product={product} />}
      </Section>
      <ProductDetailIntroPanel product={product} />
      {nextVintages(!isSoldOut)}
    </Fragment>,
    <Section key="options">{() => <InteractionOptions {...props} />}</Section>,
    <Section key="review" tabletOnly isShown={isRated}>
      {() => <CustomerReview product={product} rating={customerRating!} bloc={bloc} />}
    </Section>,
    <Section key="match" tabletOnly={isRated} hasDivider={isRated} isShown={product.hasWineStyle}>
      {() => <ProductDetailBreakdown product={product} isRated={isRated} />}
    </Section>,
    <Section key="about" tabletOnly>
      {() => <AboutProduct product={product} bloc={bloc} title={productPageTexts.aboutThisWine} />}
    </Section>,
    <Section key="producer" tabletOnly isShown={winemakerUrl !== undefined}>
      {() => <ProductDetailProducer winemakerUrl={winemakerUrl!} winemakerName={winemakerName} />}
    </Section>,
    <Section key="prices" tabletOnly isShown={validPricesOf(product).length > 0}>
      {() => <PriceJustification product={product} />}
    </Section>,
    <Section key="comments" tabletOnly>
      {() => (
        <Reviews
          wallPostType={WallPostType.product}
          urlString={product.urlString ?? ''}
          name={product.name}
        />
      )}
    </Section>,
    <DetailDivider key="matches divider" />,
    <BestMatches key="matches" />,
  ];
}
