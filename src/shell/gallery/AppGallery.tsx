import { Gallery } from "#/ui/gallery/Gallery";
import { ProductSamples } from "./ProductSamples";

/** The gallery with the widgets of the features behind those of the interface. */
export const AppGallery = () => (
  <Gallery>
    <ProductSamples />
  </Gallery>
);
