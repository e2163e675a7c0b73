import { Component, type ComponentType, type ReactNode } from "react";

type Props = { FallbackComponent: ComponentType; children: ReactNode };

/** A component that draws its fallback in place of children that fail to draw, and reports why. */
export const createErrorBoundary = (notifyError: (error: Error) => void) =>
  class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
    override state = { hasFailed: false };

    static getDerivedStateFromError = () => ({ hasFailed: true });

    override componentDidCatch(error: Error) {
      notifyError(error);
    }

    override render() {
      const { FallbackComponent, children } = this.props;
      return this.state.hasFailed ? <FallbackComponent /> : children;
    }
  };
