/*
 * Hands the order's id to the orders repository, which callers can replace.
 */
import type { Id } from "#/core/model/Id";
import { userOrdersRepository } from "../data/userOrdersRepository";

export const asUserGetOrderById = (orderId: Id, repositories = { userOrdersRepository }) =>
  repositories.userOrdersRepository.getOrderById(orderId);
