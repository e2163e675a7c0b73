import type { Page } from "playwright-core";
import { PASSWORD, useApp } from "./support/openApp";
