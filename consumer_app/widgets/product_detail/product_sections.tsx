import type { ReactElement } from 'react';
import { DetailDivider, StaticComponent } from '../detail_page/static_component';
import { AboutProduct } from './about_product';
import { InteractionOptions } from './interaction_options';
import type { InteractionOptionsProps } from './interaction_options';
import { ProductDetailIntro } from './product_detail_intro';
import { ProductDetailProducer } from './product_detail_producer';
import { Replacements } from './replacements';

/** The sections of a product's page from top to bottom. New ones go where a comment keeps their place. */
export function productSections(props: InteractionOptionsProps): ReactElement[] {
  const { bloc, product } = props;
  const { alternateProduct, stockLevel = 0, winemakerName = '', winemakerUrl } = product;
  const sections = [
    <StaticComponent key="intro">
      <ProductDetailIntro product={product} />
    </StaticComponent>,
    // The film and the reservation.
    ...(stockLevel < 1 && alternateProduct
      ? [
          <DetailDivider key="replacements divider" />,
          <StaticComponent key="replacements">
            <Replacements product={product} />
          </StaticComponent>,
        ]
      : []),
    <DetailDivider key="options divider" />,
    <StaticComponent key="options">
      <InteractionOptions {...props} />
    </StaticComponent>,
    // The customer's own review, and the taste match.
    <DetailDivider key="about divider" />,
    <StaticComponent key="about" tabletOnly>
      <AboutProduct product={product} bloc={bloc} />
    </StaticComponent>,
  ];
  if (winemakerUrl !== undefined) {
    sections.push(
      <DetailDivider key="producer divider" />,
      <StaticComponent key="producer" tabletOnly>
        <ProductDetailProducer winemakerUrl={winemakerUrl} winemakerName={winemakerName} />
      </StaticComponent>,
    );
  }
  // The price's history, other customers' reviews, and the best matches.
  return sections;
}
