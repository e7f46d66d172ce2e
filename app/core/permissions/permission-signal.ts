/*
 * Wraps permission checks in computed signals, which follow the current user because
 * `hasPermission` reads one itself. Both functions inject, so they need an injection context.
 */
import { type Signal, computed, inject } from '@angular/core';
import { type Permission, PermissionService } from './permission.service';

/** Whether the current user has the right, or all of several. */
export function permissionSignal(permission: Permission | Permission[]): Signal<boolean> {
  const permissionService = inject(PermissionService);
  return computed(() => [permission].flat().every(({ section, action }) => permissionService.hasPermission(section, action)));
}

/**
 * One right is enough. An empty list gives false, whereas `permissionSignal([])` gives true.
 */
export function anyPermissionSignal(permissions: Permission[]): Signal<boolean> {
  const permissionService = inject(PermissionService);
  return computed(() => permissions.some(({ section, action }) => permissionService.hasPermission(section, action)));
}
